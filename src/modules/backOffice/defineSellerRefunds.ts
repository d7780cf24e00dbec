import type { VNode } from 'vue'
import type { RefundRecord } from '@/utils/api/records/refund'
import type { PagedData } from '@/utils/server/pagedReply'
import { defineOrderList } from '../orders/defineOrderList'
import type { RowOf } from '../ledger/types'
import type { OrderContent, OrderListFrame } from '../orders/types'
import { refundCard } from '../refunds/refundContent'

/** The words for the states of requests, by the name that each server has for them. */
interface RefundTexts {
  mall_name?: string
  refund_status_text?: Record<string, string>
  refund_status_list?: Record<string, string>
}

type SellerRefunds<Query, Data> = Omit<OrderListFrame<Query, Data>, 'title'> & {
  /** Where the card is another than the usual one. */
  order?(refund: RowOf<Data>, data: Partial<Data>): OrderContent | VNode
}

/** What shoppers want to give back to a store. */
export const defineSellerRefunds = <Query, Data extends PagedData<RefundRecord> & RefundTexts>(
  list: SellerRefunds<Query, Data>,
) =>
  defineOrderList<Query, Data, OrderContent | VNode>({
    title: '售后列表',
    order: (refund: RefundRecord, { refund_status_text, refund_status_list, mall_name }: RefundTexts) =>
      refundCard(refund, refund_status_text ?? refund_status_list, mall_name, 'Store'),
    ...list,
  })
