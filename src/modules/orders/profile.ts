import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import type { OrderAction, OrderButton, OrderDesk } from './orderButtons'

export type OrderPage = Partial<PageList<OrderRecord>> &
  OrderTexts & {
    is_show_invoice?: number
    /** How many orders wait in each state. */
    tab_badge?: Record<string, number>
  }

export type OwnActions = Partial<Record<OrderAction, (order: OrderRecord, desk: OrderDesk) => unknown>>

/** What is particular to one kind of order; everything that it leaves out is as with the mall's own. */
export interface OrderProfile {
  title: string
  /** As the drop-down of order kinds names it. */
  type: string
  tabs: readonly {
    name: string
    status: number
    /** Bought on credit: what is left to pay stands beside each order. */
    onCredit?: boolean
  }[]
  list(query: { page: number; limit: number; order_status: number; keyword?: string }): Promise<OrderPage>
  buttons?(order: OrderRecord, page: OrderPage): OrderButton[]
  /** The order's own page; an empty text for none. */
  link?(order: OrderRecord): string
  /** Shared actions that these orders do in another way. */
  actions?: OwnActions
  hidesPrices?: boolean
  /** False: the list has no search. */
  searches?: boolean
}
