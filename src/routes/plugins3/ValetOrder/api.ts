import { addonApi } from '@/utils/server/addonApi'
import type { OrderListQuery, OrderListReply } from '@/utils/api/orders'
import { get } from '@/utils/server/contract'

export const purchasingApi = addonApi('valet-order/v1/order', {
  /** The orders that a member has placed for others. */
  list: get<OrderListQuery, OrderListReply>('list'),
})
