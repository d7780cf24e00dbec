import { formatAddress } from '@/platform/pages'
import { mallTrade } from '@/modules/cashier/trades'
import { moneyText } from '@/utils/values/money'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { piecesOf } from '@/modules/orders/mallOrder'
import { GroupBuyStatus, type GroupBuyEdition, type GroupBuyOrder } from './api'

const groupPage = ({ open_group_id }: GroupBuyOrder, order_status: number) =>
  formatAddress({ route: './groupDetail', query: { open_group_id, order_status } })

/** An order leads to its group while people can join, then to the order itself. */
function orderLink(order: GroupBuyOrder) {
  const { order_id: id, order_status } = order
  if (order_status === GroupBuyStatus.open) return groupPage(order, order_status)
  if (order_status !== GroupBuyStatus.formed) return ''
  return formatAddress({ route: '/plugins/pages/order/detail', query: { id } })
}

/** What somebody has bought in groups. */
export function defineGroupBuyOrders({ api }: GroupBuyEdition) {
  return defineOrderList({
    title: '我的拼团',
    list: api.orders,
    tabs: [
      { name: '全部' },
      { name: '拼团中', query: { order_status: GroupBuyStatus.open } },
      { name: '拼团成功', query: { order_status: GroupBuyStatus.formed } },
      { name: '拼团失败', query: { order_status: GroupBuyStatus.failed } },
    ],
    reload: 'show',
    order: ({ order_no, order_status, cover_pic: pic_url, pay_money, ...line }, { status_map }) => ({
      head: { name: order_no, copies: order_no },
      status: { text: status_map?.[order_status] },
      goods: [{ ...line, pic_url }],
      total: { words: `${piecesOf([line])}合计: `, amount: moneyText(pay_money) },
    }),
    link: orderLink,
    buttons(order) {
      if (order.order_status !== GroupBuyStatus.unpaid) return []
      return [
        {
          key: 'pay',
          name: '去支付',
          look: 'main',
          async act({ order_id, pay_money }, { openCashier }) {
            openCashier(await mallTrade([order_id]), pay_money, groupPage(order, GroupBuyStatus.open))
          },
        },
      ]
    },
  })
}
