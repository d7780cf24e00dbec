import type { RefundRecord, RefundRequest, RefundTerms } from '@/utils/api/records/refund'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export interface RefundList extends PageList<RefundRecord> {
  mall_name?: string
  /** By `RefundStatus`. */
  refund_status_text: Record<string, string>
}

export interface Carrier {
  code: string
  name: string
  /** Not every entry has one. */
  express_id?: number
}

export interface ReturnShipment {
  id: number
  express: string
  express_no: string
  express_id?: number
  express_code?: string
}

/** How a line's refund is asked for. */
export const refundApplication = {
  toRefundSubmit: getRecord<{ order_detail_id: number }, RefundTerms>('to-refund-submit'),
  doRefundSubmit: post<RefundRequest, { id: number }>('do-refund-submit'),
}

/** How goods are sent back. */
const shipment = {
  carriers: get<{}, Carrier[]>('express-list'),
  sendBack: post<ReturnShipment, null>('refund-express'),
}

export const refundApi = coreApi('v1/order/refund', {
  ...refundApplication,
  ...shipment,
  list: get<PageQuery, RefundList>('list'),
})

/** The same calls of a supplier whose orders go back to it. */
export const supplierRefundApi = (prefix: string) => addonApi(prefix, { ...refundApplication, ...shipment })

export type RefundSource = Pick<typeof refundApi, keyof typeof refundApplication>
