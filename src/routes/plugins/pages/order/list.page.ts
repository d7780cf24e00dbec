import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { creditTab } from './creditTab'

const all = 999

export default withQuery({ orderNo: '' }, ({ orderNo }) =>
  defineOrderList({
    title: '我的订单',
    type: 'default',
    list: orderApi.list,
    search: '搜索订单',
    start: { keyword: orderNo },
    tabs: [
      { name: '全部', query: { order_status: all } },
      { name: '待付款', query: { order_status: OrderStatus.unpaid } },
      { name: '待发货', query: { order_status: OrderStatus.paid } },
      { name: '待收货', query: { order_status: OrderStatus.shipped } },
      { name: '待评价', query: { order_status: OrderStatus.received } },
      creditTab,
    ],
    emptyText: '暂无订单数据',
  }),
)
