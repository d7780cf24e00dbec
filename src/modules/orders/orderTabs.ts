import { OrderStatus } from '@/utils/api/records/order'

/** The states of an order by which shoppers look for it. */
export const orderTabs = [
  { name: '全部', query: { order_status: 999 } },
  { name: '待付款', query: { order_status: OrderStatus.unpaid } },
  { name: '待发货', query: { order_status: OrderStatus.paid } },
  { name: '待收货', query: { order_status: OrderStatus.shipped } },
  { name: '待评价', query: { order_status: OrderStatus.received } },
]

/** Orders of which a part is still to pay. */
export const creditTab = { name: '赊账', query: { order_status: 100 }, onCredit: true }
