import { resultRoute } from '@/modules/orderKinds/resultRoute'
import type { OrderButton } from '@/modules/orders/orderButtons'
import type { OrderState } from '@/modules/orders/types'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { exactSubtract } from '@/utils/values/exact'
import { cardRightsApi } from './api'
import { cardCover, yuanText } from './offers'
import { orderCalls } from './orderCalls'
import { CardRightsOrderKind, ServiceOrderStatus, type CardRightsOrder } from './records'
import { showMerchant } from './showMerchant'

/** With the kind that it was asked for as: its record doesn't tell. */
export type KnownOrder = CardRightsOrder & { kind: CardRightsOrderKind }

const unpaid: OrderState = { text: '待支付', tone: 'waiting', icon: 'clock-o' }
const done: OrderState = { text: '已完成', tone: 'good', icon: 'passed' }

/** By the code of the order's status. */
export const orderStates = {
  [CardRightsOrderKind.card]: [unpaid, done],
  [CardRightsOrderKind.service]: [
    unpaid,
    { text: '待接单', tone: 'waiting', icon: 'clock-o' },
    done,
    { text: '已退单', tone: 'over', icon: 'revoke' },
  ],
} satisfies Record<CardRightsOrderKind, OrderState[]>

export const isUnpaid = ({ order_status }: CardRightsOrder) => order_status === ServiceOrderStatus.unpaid

export const amountDue = ({ price = 0, discount_quota = 0 }: CardRightsOrder) =>
  exactSubtract(price, discount_quota)

export function stateOf(order: KnownOrder): OrderState | undefined {
  if (isUnpaid(order)) return { ...unpaid, tips: `需付款：${yuanText(amountDue(order))}` }
  return orderStates[order.kind][order.order_status]
}

/** The card or the service as it was bought. */
export function boughtItem({ kind, main_card_snapshot, service_snapshot }: KnownOrder) {
  const item = kind === CardRightsOrderKind.card ? main_card_snapshot : service_snapshot
  return (
    item && {
      goods_name: item.name || '-',
      pic_url: item.cover_pic || cardCover(),
      num: Number(item.num ?? 1),
      extra_info: yuanText(item.price),
    }
  )
}

const pay: OrderButton<KnownOrder> = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  async act(order, { openCashier }) {
    const askTrade = () => orderCalls[order.kind].pay({ id: order.id }, { showLoading: true })
    const { transaction, pay_success_page } = await askTrade()
    const renew = async () => (await askTrade()).transaction
    const successPage = resultRoute(pay_success_page) || undefined
    await openCashier({ ...transaction, renew }, amountDue(order), successPage)
  },
}

const decision = (name: string, result: 1 | 2, state: string): OrderButton<KnownOrder> => ({
  key: name,
  name,
  look: result === 1 ? 'main' : undefined,
  async act({ id }, { changed }) {
    const content = `${name}后订单更新为 “${state}”，操作不可撤销，是否确认？`
    if (!(await askModal({ title: `确认${name}？`, content, confirmText: name }))) return
    await cardRightsApi.handleOrder({ id, result }, { showLoading: true })
    toast('操作成功')
    await changed()
  },
})
const decisions = [decision('退单', 2, '已退单'), decision('接单', 1, '已完成')]

/** Its buyer pays it; a service waits for the merchant's word. */
export function orderButtons(order: KnownOrder, isDesk: boolean): OrderButton<KnownOrder>[] {
  if (!isDesk) return isUnpaid(order) ? [pay] : []
  const isWaiting =
    order.kind === CardRightsOrderKind.service && order.order_status === ServiceOrderStatus.waiting
  return isWaiting ? decisions : []
}

export const wayToStore: OrderButton<KnownOrder> = {
  key: 'way',
  name: '到店导航',
  act: ({ merchant }) => merchant && showMerchant(merchant),
}
