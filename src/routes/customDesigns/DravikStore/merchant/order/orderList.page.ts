import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { buyerHead, sellerCard } from '@/modules/backOffice/sellerOrder'
import { OrderStatus } from '@/utils/api/records/order'
import { merchantOrderApi } from '../api'

export default defineSellerOrders({
  title: '订单管理',
  list: merchantOrderApi.list,
  search: '请输入订单号',
  tabs: [
    { name: '全部', query: { order_status: 999 } },
    { name: '待付款', query: { order_status: OrderStatus.unpaid } },
    { name: '待自提', query: { order_status: OrderStatus.awaitingPickup } },
    { name: '待配送', query: { order_status: OrderStatus.paid } },
    { name: '已送达', query: { order_status: OrderStatus.received } },
  ],
  order: (order, texts) => ({ ...sellerCard(order, texts), head: buyerHead(order) }),
  link: ({ id }) => `/customDesigns/DravikStore/merchant/order/orderDetail?id=${id}&type=admin`,
})
