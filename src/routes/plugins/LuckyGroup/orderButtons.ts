/*
 * Picks the buttons of a group order by its state. Paying fetches a trade and hands it to the
 * cashier together with the result page's address; inviting opens that same page directly.
 */
import { renewable } from '@/modules/cashier/trades'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { formatAddress, openPage } from '@/platform/pages'
import { GroupStatus, type GroupOrder } from '@/utils/api/records/groupOrder'
import { luckyGroupApi } from './api'

const resultOf = ({ id: order_id }: GroupOrder) =>
  formatAddress({ route: '/plugins/LuckyGroup/paySuccess', query: { order_id } })

const pay: OrderButton<GroupOrder> = {
  key: 'pay',
  name: '去支付',
  look: 'main',
  // The order's id follows the spread, so it prevails over an `order_id` within the trade.
  async act(order, { openCashier }) {
    const trade = await renewable(() => luckyGroupApi.toPay({ id: order.id }, { showLoading: true }))
    openCashier({ ...trade, order_id: order.id }, order.total_pay_price, resultOf(order))
  },
}
const invite: OrderButton<GroupOrder> = {
  key: 'invite',
  name: '邀请好友',
  act: (order) => openPage(resultOf(order)),
}

/**
 * The detail page uses this one alone, so the invitation appears only in the list.
 */
export const payButton = ({ group_status }: GroupOrder) => (group_status === GroupStatus.unpaid ? [pay] : [])

export const listButtons = (order: GroupOrder) =>
  order.group_status === GroupStatus.joining ? [invite] : payButton(order)
