import { defineSellerOrders } from '@/modules/backOffice/defineSellerOrders'
import { OrderStatus } from '@/utils/api/records/order'
import { sellerOrderApi } from './api'
import type { SellerOrders } from './api'
import { sellerButtons } from './sellerButtons'

const tab = (name: string, order_status: number) => ({
  name,
  query: { order_status },
  count: ({ stat_tab }: Partial<SellerOrders>) =>
    stat_tab && (stat_tab.find((state) => state.order_status === order_status)?.num ?? 0),
})
const all = 999

export default defineSellerOrders({
  title: '店铺订单',
  list: sellerOrderApi.list,
  search: '搜索订单',
  tabs: [
    tab('全部', all),
    tab('待付款', OrderStatus.unpaid),
    tab('待发货', OrderStatus.paid),
    tab('待收货', OrderStatus.shipped),
  ],
  buttons: sellerButtons,
  link: ({ id }) => `./orderDetail?id=${id}`,
})
