/*
 * Shows the state of one invoice as a result page, found by the `order_id` in the address. The
 * loaded invoice's status picks the look and decides whether the page offers to apply again; that
 * button passes both the order and the invoice's own id on to the application form.
 */
import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { moneyText } from '@/utils/values/money'
import { HeadType, invoiceApi, InvoiceStatus } from './api'

/**
 * Only the two final states stand here; `result` shows any other status as 'waiting'.
 */
const looks: Record<number, Result['look']> = {
  [InvoiceStatus.issued]: 'done',
  [InvoiceStatus.refused]: 'failed',
}

export default withQuery({ order_id: 0 }, ({ order_id }) =>
  defineResult({
    title: '开票详情',
    load: () => invoiceApi.detail({ order_id }),
    // An empty tax number, address or invoice number becomes undefined through `||`, so its line
    // has no value instead of an empty one.
    result(invoice) {
      const { id, head_type, invoice_status } = invoice
      // Any head type other than `personal` is worded as a company, in the type and in the address
      // label.
      const isPersonal = head_type === HeadType.personal
      return {
        look: looks[invoice_status] ?? 'waiting',
        title: invoice.status_text,
        text: invoice.reason,
        lines: {
          抬头类型: isPersonal ? '个人' : '企业',
          发票抬头: invoice.title,
          税号: invoice.tax_number || undefined,
          [isPersonal ? '地址' : '企业地址']: invoice.address || undefined,
          开票金额: moneyText(invoice.money),
          发票号码: invoice.invoice_no || undefined,
          订单编号: invoice.order_no,
          申请时间: invoice.created_at,
        },
        buttons:
          invoice_status === InvoiceStatus.refused
            ? [
                {
                  name: '重新申请',
                  leads: formatAddress({
                    route: '/plugins3/OrderInvoice/applyInvoice',
                    query: { order_id, id },
                  }),
                },
              ]
            : [],
      }
    },
  }),
)
