import type { Endpoint } from '@/utils/server/contract'
import type { CartGroup } from '@/utils/api/records/cart'
import type { GoodsDetailQuery, GoodsRecord } from '@/utils/api/records/goods'
import type {
  CreatedOrder,
  OrderData,
  OrderGoodsRecord,
  OrderPreview,
  OrderRecord,
  SubmitRequest,
} from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'

export type CreateCall = Endpoint<Record<string, unknown>, CreatedOrder>

/** How an order of one kind is previewed, created and left. */
export interface CheckoutRules {
  preview: Endpoint<SubmitRequest, OrderPreview>
  /** The call that creates this order; some kinds have two. */
  create: (order: OrderData) => CreateCall
  /** Reply codes that mean "created". */
  accepted?: readonly number[]
  /** "joined": the server takes one remark for the whole order, else one by merchant. */
  remark?: 'joined'
  /** What is sent, made from the order and its type. */
  body?: (request: SubmitRequest, preview: OrderPreview) => Record<string, unknown>
  /** The pages after paying and after not paying, where the mall's own don't fit. */
  results?: (created: CreatedOrder, order: OrderData) => { success?: string; fail?: string }
  /** Asked before the order is created; who says no is led to `declined`. */
  confirm?: { text: (preview: OrderPreview, scoreName: string) => string; declined: string }
  /** Gets the trade of a created order, where it doesn't come with the create reply. */
  trade?: (created: CreatedOrder) => Promise<PayOrder>
  /** What the cashier is opened for; 1 when absent. */
  paySource?: number
  /** "once": the page previews when it opens and when an address is chosen, not each time it shows. */
  previews?: 'once'
  /** Orders made from a template are reported to its owner. */
  tagsTemplates?: boolean
  /** Field of a goods line that holds its price; "price" when absent. */
  price?: string
  /** What the amount to pay is called; "合计" when absent. */
  totalName?: string
}

/** How goods of one kind are shown and sold on the goods page. What is left out is as with the mall's own. */
export interface GoodsRules {
  detail?: (query: GoodsDetailQuery) => Promise<GoodsRecord>
  /** What the detail call is told besides the goods. */
  asksFor?: 'pid' | 'activity_id'
  /** True: price and stock change while the sale runs, so they are asked for each time the page shows. */
  isLive?: boolean
  /** The kind stays what it is, whoever supplies the goods. */
  keepsKind?: boolean
  /** The cart whose lines are counted, and its page; the order says whose it is. */
  cart?: (order: OrderData) => { list: () => Promise<CartGroup[]>; page?: string }
  /** What stands left in the page's foot. */
  entries?: readonly GoodsEntry[]
  /** "single": bought one by one where the server keeps them out of the cart; "only": never with the cart. */
  buying?: 'single' | 'only'
  /** Bought for another member: never, or beside buying for oneself. */
  valet?: 'never' | 'beside'
  submitPage?: string
  /** The order names whose code led to the goods. */
  namesSharer?: boolean
}

export type GoodsEntry = 'home' | 'service' | 'cart'

/** One kind of sale, under each name that a part of the app or the server has for it. */
export interface OrderKind {
  /** In the submit page's query. */
  key: string
  /** As `marketing_type` of goods and orders, where it isn't the key. */
  marketing?: string
  checkout?: CheckoutRules
  goods?: GoodsRules
  /** The page of a bought goods line. */
  goodsPage?: (line: OrderGoodsRecord, order: OrderRecord) => string
  /** The page that takes refunds of orders from this source. */
  refundPage?: string
}
