import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { OrderStatus } from '@/utils/api/records/order'
import { useMall } from '@/utils/mall/mall'
import { clinicOrderApi } from '../api'
import { OrderFilter, visitStates } from '../records/orders'
import { prescriptionLine } from './orderRows'
import { visitButtons } from './visitOrders'

const tabs = [
  { name: '全部', query: { order_status: OrderFilter.all } },
  { name: '待付款', query: { order_status: OrderStatus.unpaid } },
  { name: '待发货', query: { order_status: OrderFilter.toSend } },
  { name: '药房自提', query: { order_status: OrderFilter.toFetch } },
  { name: '治疗服务', query: { order_status: OrderFilter.treatments } },
]

export default defineOrderList({
  title: '就诊订单',
  list: clinicOrderApi.list,
  query: { order_status: OrderFilter.all, keyword: '' },
  get search() {
    return useMall().hiddenSpecialInfo ? undefined : '搜索医生名/门诊名称'
  },
  tabs: () => (useMall().hiddenSpecialInfo ? [] : tabs),
  order: (order, { order_status_text = visitStates }) => ({
    status: { text: order_status_text[order.order_status] },
    goods: [prescriptionLine(order)],
  }),
  buttons: visitButtons,
  link: ({ id, order_status }) =>
    formatAddress({
      route: './visitOrderDetail',
      query: { id, isPay: order_status === OrderStatus.unpaid ? 1 : 0 },
    }),
  reload: 'show',
})
