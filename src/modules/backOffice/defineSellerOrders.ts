import type { VNode } from 'vue'
import type { PagedData } from '@/utils/server/pagedReply'
import { defineOrderList } from '../orders/defineOrderList'
import type { OrderContent, OrderList } from '../orders/types'
import { sellerCard, type SellerTexts } from './sellerOrder'

/**
 * The orders of a store, as its staff see them: takes what `defineOrderList` takes, and brings the card. Whose login
 * goes along, theirs or a member's, is a matter of the calls.
 */
export const defineSellerOrders = <
  Query,
  Data extends PagedData<{ id: number }> & SellerTexts,
  Content extends OrderContent | VNode = OrderContent,
>(
  list: OrderList<Query, Data, Content>,
) => defineOrderList<Query, Data, OrderContent | VNode>({ limit: 20, order: sellerCard, ...list })
