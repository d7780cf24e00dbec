/*
 * Answers the calls that file an invoice request and show how it stands. A request is kept in
 * `invoices` under its order's id, and both handlers find the order through the member's own id
 * first.
 */
import { invoiceApi, InvoiceStatus } from '@/routes/plugins3/OrderInvoice/api'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { invoices, refusedInvoiceOf } from '../../stock/orders/invoices'
import { orders } from '../../stock/orders/orders'

sample('/plugins3/OrderInvoice/applyInvoice', { order_id: 2 })
sample('/plugins3/OrderInvoice/detail', { order_id: refusedInvoiceOf }, { as: 'promoter' })

answer(invoiceApi.detail, ({ order_id }, visit) => {
  const order = visit.of(orders).own(visit.user.user_id, order_id)
  const { at, reason, ...head } = visit.of(invoices).get(order.id) ?? refuse('该订单还没有申请开票')
  // The state is worked out on reading: without a refusal reason, a request turns issued once more
  // than one `dayMs` has gone by.
  const isIssued = !reason && visit.now - at > dayMs
  const [invoice_status, status_text] = reason
    ? [InvoiceStatus.refused, '开票申请未通过']
    : isIssued
      ? [InvoiceStatus.issued, '已开票']
      : [InvoiceStatus.waiting, '开票中']
  return {
    ...head,
    reason,
    invoice_status,
    status_text,
    order_no: order.no,
    money: priceText(order.price.total),
    created_at: timeText(at),
    ...(isIssued && { invoice_no: String(26_330_000_000 + order.id) }),
  }
})

answer(invoiceApi.apply, ({ order_id, id, ...head }, visit) => {
  const book = visit.of(orders)
  const order = book.own(visit.user.user_id, order_id)
  const earlier = visit.of(invoices).get(order.id)
  // A second request passes only if the earlier one was refused and the caller names its id; the
  // completed-order rule below then applies to first requests.
  if (earlier && !(earlier.reason && earlier.id === id)) refuse('该订单已申请开票')
  if (!earlier && book.statusOf(order) !== OrderStatus.completed) refuse('订单完成后才能申请开票')
  // Replaces the refused entry under the same key, with a new id and time.
  visit.of(invoices).set(order.id, { ...head, id: visit.mall.nextId(), at: visit.now })
  return null
})
