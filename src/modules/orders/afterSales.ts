import { askModal } from '@/platform/modal'
import { formatAddress, pageInFront } from '@/platform/pages'
import { OrderStatus, type OrderGoodsRecord, type OrderTexts } from '@/utils/api/records/order'
import { given } from '@/utils/server/failure'
import type { OrderLine } from '../orderPieces/orderLine'

type Line = Partial<Pick<OrderGoodsRecord, 'is_feedback' | 'order_refund' | 'order_status'>>

/** How it stands with what a buyer wants to give back, in the reply's words. */
export function afterSalesText({ is_feedback, order_refund }: Line, texts?: OrderTexts['is_feedback_text']) {
  if (!is_feedback) return undefined
  return order_refund?.is_auto_refund === 1 ? '自动退款' : texts?.[is_feedback]
}

/** Cancelled, or closed by the mall. */
export const hasEnded = (status?: number) => status === OrderStatus.closed || status === OrderStatus.cancelled

/** Without the mall's words only the first state is known: a further one may be settled or refused. */
const ownWords = (state: number) => (state === 1 ? '售后处理中' : '已申请售后')

/** The same for staff, whose replies often have no words for it, with the way to their own page of the request. */
export function askedBack(
  line: Line,
  texts?: OrderTexts['is_feedback_text'],
  refundPage?: string,
): Pick<OrderLine, 'afterSales' | 'opens'> {
  const { is_feedback, order_refund, order_status } = line
  if (!is_feedback) return {}
  return {
    afterSales: afterSalesText(line, texts) ?? (hasEnded(order_status) ? undefined : ownWords(is_feedback)),
    ...(refundPage &&
      order_refund && { opens: formatAddress({ route: refundPage, query: { id: order_refund.id } }) }),
  }
}

export const isInAfterSales = ({ is_feedback = 0 }: Line) => [1, 2].includes(is_feedback)

/**
 * Asks staff who are about to hand out what its buyer wants the money back for; `deed` is their button. For all other
 * goods there is the usual question, if any. `order` is read at the tap: a list may have lain open for hours.
 */
export async function askToHandOut(
  order: Promise<{ detail?: readonly Line[] }>,
  deed: string,
  usual?: string,
) {
  const page = pageInFront()
  const { detail } = await given(order)
  if (page.isLeaving()) return false
  if (!detail?.some(isInAfterSales)) return !usual || askModal({ content: usual })
  return askModal({ content: `买家已对订单中的商品申请售后，仍要“${deed}”吗？`, confirmText: '继续' })
}
