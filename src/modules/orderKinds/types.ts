import type { Endpoint } from '@/utils/contract'
import type { CreatedOrder, OrderData, OrderGoodsRecord, OrderPreview, OrderRecord, SubmitRequest } from '@/utils/api/records/order'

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
  /** Asked before the order is created. */
  confirm?: (preview: OrderPreview, scoreName: string) => string
  /** What the cashier is opened for; 1 when absent. */
  paySource?: number
  /** "once": the page previews when it opens and when an address is chosen, not each time it shows. */
  previews?: 'once'
  /** Field of a goods line that holds its price; "price" when absent. */
  price?: string
}

/** One kind of sale, under each name that a part of the app or the server has for it. */
export interface OrderKind {
  /** In the submit page's query. */
  key: string
  /** As `marketing_type` of goods and orders, where it isn't the key. */
  marketing?: string
  checkout?: CheckoutRules
  /** The page of a bought goods line. */
  goodsPage?: (line: OrderGoodsRecord, order: OrderRecord) => string
  /** The page that takes refunds of orders from this source. */
  refundPage?: string
}
