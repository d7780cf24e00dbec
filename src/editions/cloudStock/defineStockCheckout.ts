import { defineComponent, h } from 'vue'
import type { RecordLines } from '@/modules/records/types'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { StockTrade } from '@/utils/api/records/cloudStock'
import type { Amount } from '@/utils/values/money'
import StockCheckoutPage from './StockCheckoutPage.vue'

export interface StockCheckoutShown {
  goods: readonly OrderLine[]
  lines?: RecordLines
  total: Amount
  /** What is to be paid, where that isn't the total. */
  due?: Amount
  /** Beside the total. */
  hint?: string
  /** The order is done with once it is made. */
  isFree?: boolean
}

/** The person's orders, which tell what has come of one whose reply got lost, and a fresh trade for one. */
interface PlacedOrders {
  /** Where they stand. */
  page: string
  list(): Promise<{ list: { id: number; send_status: number }[] }>
  payAgain(order: { order_id: number }): Promise<StockTrade>
}

/** An order of stock, from the mall's price to the cashier. */
export interface StockCheckout<Preview, Made extends StockTrade> {
  title: string
  /** For what is sent out: the address that it starts with, else the person's usual one. 0: none is known yet. */
  sendsTo?: number
  preview(addressId: number): Promise<Preview>
  shown(preview: Preview): StockCheckoutShown
  /** Why nothing can be ordered. */
  missing?(): string | undefined
  create(sent: { preview: Preview; addressId: number; password: string }): Promise<Made>
  /** For what leaves the stock at once, also before it is paid. */
  placed?: PlacedOrders
  /** Where a payment leads. */
  paidPage(made: Made): string
  failPage: string
  /** Tells why no order was made, in place of this page; a notice does unless given. */
  refusedPage?(words: string): string
}

export type AnyStockCheckout = StockCheckout<unknown, StockTrade>

export function defineStockCheckout<Preview, Made extends StockTrade>(
  checkout: StockCheckout<Preview, Made>,
) {
  const checked = checkout as StockCheckout<never, never> as AnyStockCheckout
  return defineComponent({
    name: 'StockCheckoutPage',
    render: () => h(StockCheckoutPage, { checkout: checked }),
  })
}
