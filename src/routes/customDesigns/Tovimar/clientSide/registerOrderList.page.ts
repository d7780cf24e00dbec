import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { OrderStatus } from '@/utils/api/records/order'
import { useMall } from '@/utils/mall/mall'
import { clinicOrderApi } from '../api'
import { OrderFilter, OrderSource, registrationStates } from '../records/orders'
import { registrationLine } from './orderRows'
import { rowButtons } from './registrations'

const tabs = [
  { name: '全部', query: { order_status: OrderFilter.all } },
  { name: '待付款', query: { order_status: OrderStatus.unpaid } },
  { name: '待报到', query: { order_status: OrderStatus.awaitingPickup } },
  { name: '已完成', query: { order_status: OrderStatus.completed } },
  { name: '未评价', query: { order_status: OrderStatus.awaitingComment } },
]

export default defineOrderList({
  title: '挂号订单',
  list: clinicOrderApi.list,
  query: { order_status: OrderFilter.all, order_source: OrderSource.registration, keyword: '' },
  get search() {
    return useMall().hiddenSpecialInfo ? undefined : '搜索医生名/门诊名称'
  },
  tabs: () => (useMall().hiddenSpecialInfo ? [] : tabs),
  order: (order, { order_status_text = registrationStates }) => ({
    status: { text: order_status_text[order.order_status] },
    goods: [registrationLine(order)],
  }),
  buttons: rowButtons,
  link: ({ id, clerk_code = '' }) =>
    formatAddress({ route: './registerOrderDetail', query: { id, clerk_code } }),
})
