import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { sellerCard } from '@/modules/backOffice/sellerOrder'
import { orderTime } from '@/modules/orders/orderRows'
import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import { sellerOrderApi, type SellerOrders } from './api'
import { sellerButtons } from './sellerButtons'

const tab = (name: string, order_status: number) => ({
  name,
  query: { order_status },
  count: ({ stat_tab }: Partial<SellerOrders>) =>
    stat_tab && (stat_tab.find((state) => state.order_status === order_status)?.num ?? 0),
})
const all = 999

/** By which the staff tell one of fifty like it. */
const linesOf = ({ receiver_name, mobile, shipping_type, order_no, created_at }: OrderRecord) => ({
  [shipping_type === ShippingType.pickup ? '提货人' : '收货人']:
    receiver_name && `${receiver_name} ${mobile ?? ''}`,
  订单编号: order_no,
  创建时间: orderTime(created_at),
})

export default defineSellerOrders({
  title: '店铺订单',
  list: sellerOrderApi.list,
  query: { keyword: '' },
  search: '搜索订单',
  tabs: [
    tab('全部', all),
    tab('待付款', OrderStatus.unpaid),
    tab('待发货', OrderStatus.paid),
    tab('待收货', OrderStatus.shipped),
  ],
  order: (order, texts) => ({ ...sellerCard(order, texts), lines: linesOf(order) }),
  buttons: sellerButtons,
  link: ({ id }) => `./orderDetail?id=${id}`,
})
