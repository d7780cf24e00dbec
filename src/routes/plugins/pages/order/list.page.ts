import { defineOrderList } from '@/modules/orders/defineOrderList'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'

const all = 999
const boughtOnCredit = 100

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
      { name: '赊账', query: { order_status: boughtOnCredit }, onCredit: true },
    ],
    emptyText: '暂无订单数据',
  }),
)
