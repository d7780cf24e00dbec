import { defineOrderList } from '@/modules/orders/defineOrderList'
import { moneyText } from '@/utils/values/money'
import { supplyApi, SupplyStatus } from './api'
import { stateButtons, states, supplyLine, totalOf } from './supplyOrder'

export default defineOrderList({
  title: '我的订单',
  type: 'equityGoods',
  list: supplyApi.orders,
  search: '搜索订单',
  tabs: [
    { name: '全部' },
    { name: '待付款', query: { order_status: SupplyStatus.unpaid } },
    { name: '处理中', query: { order_status: SupplyStatus.delivering } },
    { name: '已完成', query: { order_status: SupplyStatus.completed } },
  ],
  order: (order) => ({
    head: { name: order.order_no },
    status: { text: states[order.order_status]?.text },
    goods: [supplyLine(order)],
    total: { words: '合计：', amount: moneyText(totalOf(order)) },
  }),
  buttons: stateButtons,
  link: ({ id }) => `./orderDetail?id=${id}`,
})
