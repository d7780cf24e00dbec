import { defineOrderPage } from '../orders/defineOrderPage'
import type { OrderContent, OrderDetail } from '../orders/types'
import { sellerOrder } from './sellerOrder'

/** One of them on its own page: takes what `defineOrderPage` takes. */
export const defineSellerOrder = <Order extends { id: number }, Content extends OrderContent = OrderContent>(
  detail: OrderDetail<Order, Content>,
) => defineOrderPage<Order>({ title: '订单详情', order: sellerOrder, ...detail })
