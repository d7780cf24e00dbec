import type { InvoiceHead } from '@/routes/plugins3/OrderInvoice/api'
import { slice } from '../../engine'
import { dayMs } from '../../engine/format'

export interface Invoice extends InvoiceHead {
  id: number
  at: number
  /** Why the mall didn't write it. */
  reason?: string
}

/** A promoter's order from a store; its invoice can be asked for once more. */
export const refusedInvoiceOf = 6

/** The invoices that people have asked for, by order. */
export const invoices = slice((mall) => {
  const refused: Invoice = {
    id: 1,
    at: mall.now() - 5 * dayMs,
    head_type: 2,
    title: '杭州启航贸易公司',
    tax_number: '91330106MA2XXXXX',
    address: '',
    reason: '税号与企业名称不符，请核对后重新申请',
  }
  return new Map<number, Invoice>([[refusedInvoiceOf, refused]])
})
