import { defineComponent, h, type VNode } from 'vue'
import type { PagedData } from '@/utils/server/pagedReply'
import OrderListPage from './OrderListPage.vue'
import type { AnyOrderList, OrderContent, OrderList } from './types'

/**
 * A list of orders by their state, with what can be done with each. Its types come from its call: a tab value or a
 * field that the call doesn't know doesn't compile. Records of another shape than the mall's say in `order` what is shown.
 */
export function defineOrderList<
  Query,
  Data extends PagedData<{ id: number }>,
  Content extends OrderContent | VNode = OrderContent,
>(list: OrderList<Query, Data, Content>) {
  const checked = list as OrderList<never, never> as AnyOrderList
  return defineComponent({ name: 'OrderListPage', render: () => h(OrderListPage, { list: checked }) })
}
