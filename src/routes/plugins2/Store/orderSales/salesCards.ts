import { buyerHead, sellerCard } from '@/modules/backOffice/sellerOrder'
import { orderTotal, plainLine } from '@/modules/orders/mallOrder'
import type { OrderContent } from '@/modules/orders/types'
import type { SalesOrder, SalesRefund, StoreRefunds, StoreSales } from '@/utils/api/records/storeSales'

/** The rows of such lists carry orders and what comes back of them. */
const afterSales = 2

const page = (name: 'orderDetail' | 'refundDetail', id: number) =>
  `/plugins2/Store/orderSales/${name}?id=${id}`
export const salesPage = ({ id }: SalesOrder) => page('orderDetail', id)
export const refundPage = ({ id }: SalesRefund) => page('refundDetail', id)
/** Where a tap on a card leads. */
export const salesLink = (order: SalesOrder) =>
  order.type === afterSales ? page('refundDetail', order.id) : salesPage(order)

export const salesCard = (order: SalesOrder, texts: Partial<StoreSales>): OrderContent => ({
  // Stores have a currency symbol of their own.
  ...sellerCard({ ...order, order_source: 'Store' }, texts),
  head: buyerHead(order),
})

export function refundCard(refund: SalesRefund, texts: Partial<StoreRefunds>): OrderContent {
  const { orderDetail, pay_money } = refund
  const order_source = 'Store'
  const delivery = texts.refund_type_list?.[refund.shipping_type]
  const detail = orderDetail ? [orderDetail] : []
  return {
    head: buyerHead(refund),
    status: { text: texts.refund_status_list?.[refund.order_status] },
    goods: [{ ...plainLine(orderDetail), order_source }],
    // Not all malls say what it comes to.
    total:
      pay_money === undefined
        ? { delivery, amount: '' }
        : orderTotal({ ...refund, pay_money, detail, order_source }, delivery),
  }
}
