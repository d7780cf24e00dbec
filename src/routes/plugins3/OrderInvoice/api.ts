import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const HeadType = { personal: 1, company: 2 } as const

/** Whom an invoice is written for. */
export interface InvoiceHead {
  head_type: number
  title: string
  /** Companies only. */
  tax_number: string
  address: string
}

export const InvoiceStatus = { waiting: 0, issued: 1, refused: 2 } as const

interface Invoice extends InvoiceHead {
  id: number
  /** `InvoiceStatus` */
  invoice_status: number
  status_text: string
  order_no: string
  money: string
  created_at: string
  /** Once it is issued. */
  invoice_no?: string
  /** Why it was refused. */
  reason?: string
}

export const invoiceApi = addonApi('order-invoice/v1/default', {
  detail: get<{ order_id: number }, Invoice>('detail'),
  /** With the `id` of an earlier invoice that was refused. */
  apply: post<InvoiceHead & { order_id: number; id?: number }, null>('apply'),
})
