import { defineComponent, h } from 'vue'
import OrderPage from './OrderPage.vue'
import type { AnyOrderDetail, OrderContent, OrderDetail } from './types'

/** One order: how it stands, where it goes, what it holds and what it cost, with what can be done with it. */
export function defineOrderPage<Order extends { id: number }, Content extends OrderContent = OrderContent>(
  detail: OrderDetail<Order, Content>,
) {
  const checked = detail as OrderDetail<never> as AnyOrderDetail
  return defineComponent({ name: 'OrderPage', render: () => h(OrderPage, { detail: checked }) })
}
