import type { VNode } from 'vue'
import type { OrderAddressInfo } from '@/utils/api/records/checkout'
import type { OrderGoodsRecord, OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import type { CallOptions } from '@/utils/server/contract'
import type { PagedData, PageRequest } from '@/utils/server/pagedReply'
import type { RowOf } from '@/modules/ledger/types'
import type { KnownFields, NamedLines, RecordLines, Shown, Tone } from '@/modules/records/types'
import type { OrderLine } from '../orderPieces/orderLine'
import type { OrderButton } from './orderButtons'

/** What list and page show of an order whose record isn't the mall's. Parts that are left out aren't drawn. */
export interface OrderContent {
  /** Who sells, who bought, or the order's number; `copies` is what its button puts on the clipboard. */
  head?: { name: Shown; logo?: string; copies?: string }
  status?: OrderState
  /** On the order's own page. */
  receiver?: Omit<OrderAddressInfo, 'id'>
  goods?: readonly OrderLine[]
  lines?: RecordLines | NamedLines
  /** On the order's own page: what it cost, line by line. */
  amounts?: RecordLines | NamedLines
  /** In the list. */
  total?: OrderTotal
}

/** What an order comes to, and how it gets to its buyer. */
export interface OrderTotal {
  delivery?: string
  /** Before the amount. */
  words?: string
  amount: string
}

export interface OrderState {
  text: Shown
  tone?: Tone
  /** What the bar of the order's own page says in place of the text. */
  title?: string
  /** On the order's own page. */
  icon?: string
  tips?: string
  /** Seconds until an unpaid order closes; they run down in place of the tips. */
  closesIn?: number
}

/** A reply with the mall's own orders. */
export type OrderPage = Partial<PageList<OrderRecord>> &
  OrderTexts & {
    is_show_invoice?: number
    /** Set: no order's address can be changed from the list. */
    is_show_update_address?: number
  }

type ListQuery<Query> = Partial<Omit<NonNullable<Query>, keyof PageRequest>>

export interface OrderTab<Query, Data> {
  name: string
  query?: ListQuery<Query>
  /** How many orders wait there. */
  count?(data: Partial<Data>): number | undefined
  /** Bought on credit: what is left to pay stands beside each order. */
  onCredit?: boolean
}

/** The mall's own orders are drawn without being told how; of all others `order` says what is shown. */
type Shows<Order, Told> = Order extends OrderRecord ? { order?: Told } : { order: Told }

/** Orders are shown by their record, by what else the reply says, and by what was asked for: the tab, the words. */
export interface OrderListFrame<Query, Data, Order = RowOf<Data>> {
  title: string
  /** The list's name among the mall's order lists: its title then opens the others. */
  type?: string
  /** The lists that the title opens, when not the mall's. */
  lists?: readonly { name: string; type: string; url: string }[]
  /** A further page, at the right end of that bar. */
  aside?: { name: string; leads: string }
  list(query: Query, options?: CallOptions): Promise<Data>
  /** Sent with every page of the list. */
  query?: ListQuery<Query>
  /**
   * Above the search, where all tabs stand in each of several groups. One with tabs of its own holds other things than
   * its neighbours: what was searched for there says nothing of them.
   */
  groups?: readonly (OrderTab<Query, Data> & { tabs?: readonly OrderTab<Query, Data>[] })[]
  /** The server may name them in its reply. */
  tabs?: readonly OrderTab<Query, Data>[] | ((data: Partial<Data>) => readonly OrderTab<Query, Data>[])
  /** What the search field asks for; without it there is none. */
  search?: NonNullable<Query> extends { keyword?: string } ? string : never
  /** A line above the orders. */
  caption?(data: Partial<Data>): string
  /** The page that searches, where it isn't this one. */
  searchPage?: string
  /** As with the mall's own orders when left out, and none where `order` says what is shown. */
  buttons?(order: Order, data: Partial<Data>, asked: ListQuery<Query>): readonly OrderButton<Order>[]
  /** The page that a tap on an order opens. */
  link?(order: Order): string
  hidesPrices?: boolean
  /** Where paying an order leads; without it the list stays, and is loaded anew. */
  paidPage?: string
  /** What the list opens with; the tab is the query's `tabIndex` unless given. */
  start?: { group?: number; tab?: number; keyword?: string }
  /** "show": the list is loaded again each time the page shows. */
  reload?: 'show'
  limit?: number
  /** The reply holds no number of pages: one with fewer rows than asked for is the last. */
  endsWithShortPage?: true
  emptyText?: string
}

export type OrderList<Query, Data, Content = OrderContent | VNode> = OrderListFrame<Query, Data> &
  Shows<
    RowOf<Data>,
    (
      order: RowOf<Data>,
      data: Partial<Data>,
      asked: ListQuery<Query>,
    ) => Content & KnownFields<OrderContent, Content>
  >

export interface OrderPageFrame<Order> {
  load(): Promise<Order>
  /** The order's state when left out. */
  title?: string
  buttons?(order: Order): readonly OrderButton<Order>[]
  /** What the mall's own orders say otherwise of how they stand. */
  state?(order: Order): Partial<OrderState>
  /** What only this page has, below the goods. */
  panel?(order: Order): VNode | undefined
  /** Further buttons of one of the mall's goods lines. */
  line?(line: OrderGoodsRecord, order: Order): VNode
  /** The page on which a line of the mall's goods is given back, when not the one of its source. */
  refundPage?: string
  /** Leaves out what each of the mall's goods lines costs. */
  hidesPrices?: boolean
  /** "show": the order is loaded again each time the page shows. */
  reload?: 'show'
}

export type OrderDetail<Order, Content = OrderContent> = OrderPageFrame<Order> &
  Shows<Order, (order: Order) => Content & KnownFields<OrderContent, Content>>

export type MallOrder = OrderRecord & OrderTexts

/** Definitions whose own types have been checked. Where `order` is given, the records may be of any shape. */
export type AnyOrderList = OrderList<Record<string, unknown>, PagedData<OrderRecord> & OrderPage>
export type AnyOrderDetail = OrderDetail<MallOrder>
