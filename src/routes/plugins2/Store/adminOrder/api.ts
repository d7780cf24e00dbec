import { answerCalls, type AnswerableRefund } from '@/modules/backOffice/refundAnswers'
import type { SellerOrder, SellerTexts } from '@/modules/backOffice/sellerOrder'
import type { Carrier, RefundList } from '@/modules/refunds/refundApi'
import type { OrderListQuery } from '@/utils/api/orders'
import type { OrderRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'

export interface SellerOrders extends PageList<OrderRecord>, SellerTexts {
  /** How many orders are in each state. */
  stat_tab: { order_status: number; num: number }[]
}

/** The orders of the store whose staff are logged in. */
export const sellerOrderApi = storeAdmin.api('', {
  list: get<OrderListQuery & { keyword: string }, SellerOrders>('store/v1/store/seller-order-list'),
  detail: get<{ order_id: number }, SellerOrder>('store/v1/store/seller-order-detail'),
  carriers: get<{}, Carrier[]>('store/v2/order/express-list'),
  /** Local deliveries go without a carrier. */
  send: post<{ order_id: number; express?: string; express_no?: string }, null>('store/v2/order/send'),
})

/** What its shoppers want to give back. */
export const sellerRefundApi = storeAdmin.api('store/v2/refund', {
  list: get<PageQuery, RefundList>('list'),
  detail: get<{ id: number }, AnswerableRefund>('detail'),
  ...answerCalls,
})
