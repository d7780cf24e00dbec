import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import type { ApiReply } from '@/utils/contract'
import type { OrderAction, OrderButton } from './orderButtons'

export type OrderPage = Partial<PageList<OrderRecord>> &
  OrderTexts & {
    is_show_invoice?: number
    /** How many orders wait in each state. */
    tab_badge?: Record<string, number>
  }

/** What is particular to one kind of order; everything that it leaves out is as with the mall's own. */
export interface OrderProfile {
  title: string
  /** As the drop-down of order kinds names it. */
  type: string
  tabs: readonly { name: string; status: number }[]
  list(query: { page: number; limit: number; order_status: number; keyword?: string }): Promise<ApiReply<OrderPage>>
  buttons?(order: OrderRecord, page: OrderPage): OrderButton[]
  /** The order's own page; an empty text for none. */
  link?(order: OrderRecord): string
  actions?: Partial<Record<OrderAction, (order: OrderRecord) => unknown>>
  /** False: the list has no search. */
  searches?: boolean
}
