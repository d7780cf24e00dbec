import { h } from 'vue'
import type { RefundRecord } from '@/utils/api/records/refund'
import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderPageFrame } from '../orders/types'
import { refundContent } from '../refunds/refundContent'
import RefundSteps from '../refunds/RefundSteps.vue'

/** Who wants to give back what, as sellers ask. */
export function askerLines({ order }: RefundRecord) {
  const { base_user, order_no } = order ?? {}
  return { 买家: base_user?.nickname, 订单编号: order_no ? { text: order_no, copy: true } : undefined }
}

function sellerRefund(refund: RefundRecord) {
  const { lines, ...content } = refundContent(refund, 'Store')
  return { ...content, lines: { ...askerLines(refund), ...lines } }
}

/** One of them, with all that has been said and done; `buttons` are what the seller can do. */
export const defineSellerRefund = <Refund extends RefundRecord>(detail: OrderPageFrame<Refund>) =>
  defineOrderPage<Refund>({
    title: '订单售后',
    order: sellerRefund,
    panel: (refund) => h(RefundSteps, { refund }),
    ...detail,
  })
