import type { CallOptions, Endpoint } from '@/utils/server/contract'
import type { CartGroup, CartPieces } from '@/utils/api/records/cart'
import type { GoodsDetailQuery, GoodsRecord } from '@/utils/api/records/goods'
import type {
  CreatedOrder,
  OrderData,
  OrderPreview,
  PricePreview,
  SubmitRequest,
} from '@/utils/api/records/checkout'
import type { OrderGoodsRecord, OrderRecord } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import type { OrderListQuery, OrderListReply } from '@/utils/api/orders'
import type { AddonKey } from '@/utils/mall/addons'

export type CreateCall = Endpoint<Record<string, unknown>, CreatedOrder>

/** What is said about an order with its price. */
export interface OrderNotice {
  lines: readonly string[]
  picture?: string
  /** The page that "知道了" leads to; the order waits unless given. */
  leads?: string
}

type Trade = Pick<PayOrder, 'trade_no' | 'trade_id' | 'order_ids' | 'rand_rule' | 'renew'>

/** An order that exists. */
export interface MadeOrder {
  /** One for each merchant. */
  order_ids: number[]
  /** Seconds left to pay. */
  surplus_second?: number
  /** What the cashier needs to take the money. */
  trade: () => Trade | Promise<Trade>
}

/** How an order is previewed, created and left. What is left out is as with the mall's own. */
export interface CheckoutRules<
  Shown extends PricePreview = PricePreview,
  Made extends CreatedOrder = CreatedOrder,
> {
  preview(request: SubmitRequest, options?: CallOptions): Promise<Shown>
  /** The call that creates this order; some kinds have two. */
  create(order: OrderData): CreateCall
  /** Reply codes that mean "created". */
  accepted?: readonly number[]
  /**
   * "joined": the server takes one remark for the whole order, else one by merchant, of each who was written one; "each":
   * an empty one of the others; "none": it takes none.
   */
  remark?: 'joined' | 'each' | 'none'
  /** What the field for it says, when not the mall's words; null: the page has a field of its own. */
  remarkField?: { label: string; placeholder: string; maxlength?: number } | null
  /** The preview doesn't tell whether the order needs an address: one goes along where there is any, and the mall decides. */
  sendsAddress?: true
  /** Said to who orders without an address, when not the mall's words. */
  missingAddress?: string
  /** Sets how many pieces of a line lie in the cart that is ordered from, when not the mall's. */
  setPieces?(line: CartPieces, order: OrderData): Promise<unknown>
  /** What is sent, made from the order and its type. */
  body?(request: SubmitRequest, preview: Shown): Record<string, unknown>
  /** Where paying leads; the create reply may name a page, too, unless it got lost. */
  successPage?: string
  /**
   * Where an order that isn't paid can be found: the mall's unpaid orders unless given. Empty: nowhere else, so the page
   * stays and its button opens the cashier once more.
   */
  failPage?: string
  /** The same pages, where they depend on the created order. */
  results?(created: Made, order: OrderData): { success?: string; fail?: string }
  /** What the create reply would have said of an order that was found after it got lost. */
  recall?(orderId: number): Promise<Made>
  /** The order exists. */
  made?(): void
  /** Asks before the order is created; the answer goes into it. Without an answer it isn't created. */
  ask?(preview: Shown): Promise<Partial<OrderData> | undefined>
  /** Said with each price. */
  notice?(preview: Shown): OrderNotice | undefined
  /** Why this order can't be made: stands on the button, which does nothing then. */
  obstacle?(preview: Shown, order: OrderData): string | undefined
  /** Where the create reply brings an order without its trade. */
  trade?: {
    orderId(created: Made): number | undefined
    /** `marketing_type` of these orders. In the mall's list they have their whole price, not what is paid first. */
    marketing: string
    get(orderId: number): Promise<PayOrder>
  }
  /** What was chosen beside `order`, such as who takes the goods: with something else it is another order. */
  chosen?(): unknown
  /**
   * For orders that aren't in the mall's list but in one of the add-on's own: the unpaid one that is the same as this. It
   * is asked for when no reply came to the create call, so that a second press makes no second order. "waiting": it stands
   * on `failPage`, as it isn't the cashier that takes the money for it.
   */
  findLost?(preview: Shown): Promise<MadeOrder | 'waiting' | undefined>
  /** The list that has these orders, when not the mall's: one whose reply got lost is looked for there. */
  orderList?(query: OrderListQuery, options?: CallOptions): Promise<Pick<OrderListReply, 'list'>>
  /** Gives up an order that was left unpaid: the next press makes it anew. Others wait for their payment. */
  close?(orderIds: number[]): Promise<unknown>
  /** What the cashier is opened for; 1 when absent. */
  paySource?: number
  /** Tells the cashier whose trade it is, where the server asks for that. */
  order_type?: string
  /** "one": the order takes a single coupon, of whatever kind. */
  coupons?: 'one'
  /** "once": the page previews when it opens and when an address is chosen, not each time it shows. */
  previews?: 'once'
  /** The one field of the order that switches all deductions, where not each has its own. */
  deductionSwitch?: `is_use_${string}`
  /** Orders made from a template are reported to its owner. */
  tagsTemplates?: boolean
  /** Field of a goods line that holds its price; "price" when absent. */
  price?: string
  /** What the page is called; "确认订单" when absent. */
  title?: string
  /** What the amount to pay is called; "合计" when absent. */
  totalName?: string
  /** What the button is called; "提交订单" when absent. */
  submitName?: string
}

/** The rules of a kind that the mall's own submit page takes. */
export interface KindRules extends CheckoutRules {
  preview: Endpoint<SubmitRequest, OrderPreview>
  /** Physical stores have a currency symbol of their own. */
  currency?: 'store'
  /** What the add-on Community is told of these orders: also where the shopper is, or nothing. */
  community?: 'place' | 'nothing'
  /** Several coupons of one kind count together. */
  stacksCoupons?: true
  /** Bought for a time that the shopper chooses. */
  asksTime?: true
  /** May be bound to the mall's upgrade agreement. */
  asksAgreement?: true
}

type CartCall = (line: CartPieces, options?: CallOptions) => Promise<null>

/** How goods of one kind are shown and sold on the goods page. What is left out is as with the mall's own. */
export interface GoodsRules {
  detail?: (query: GoodsDetailQuery) => Promise<GoodsRecord>
  /** What the detail call is told besides the goods. */
  asksFor?: 'pid' | 'activity_id'
  /** True: price and stock change while the sale runs, so they are asked for each time the page shows. */
  isLive?: boolean
  /** The kind stays what it is, whoever supplies the goods. */
  keepsKind?: boolean
  /** The cart that the goods go into: its lines, its page, and the calls that change it. The order says whose it is. */
  cart?: (order: OrderData) => {
    list: () => Promise<CartGroup[]>
    page?: string
    add?: CartCall
    update?: CartCall
  }
  /** What stands left in the page's foot. */
  entries?: readonly GoodsEntry[]
  /** "single": bought one by one where the server keeps them out of the cart; "only": never with the cart. */
  buying?: 'single' | 'only'
  /** They can be had although they are off public sale. */
  isSoldOffSale?: true
  /** Bought for another member: never, or beside buying for oneself. */
  valet?: 'never' | 'beside'
  submitPage?(goods: Pick<GoodsRecord, 'stock'>): string
  /** The goods page treats them as the mall's own, whose name for them this is. */
  soldAs?: 'mall'
  /** What an order begins with, where the visit says it. */
  order?(visit: { meetingplace_id: number }): OrderData | undefined
  /** The order names whose code led to the goods. */
  namesSharer?: boolean
}

export type GoodsEntry = 'home' | 'service' | 'cart'

/** What can be done with an order; other pages know the actions by these names. */
export type OrderAction =
  | 'cancel'
  | 'pay'
  | 'remind'
  | 'wuliu'
  | 'confrim'
  | 'comment'
  | 'buy_again'
  | 'edit_address'
  | 'verificationCode'
  | 'confrim_exchange'
  | 'delete'
  | 'creditpay'
  | 'inspect'
  | 'invoice'
  | 'consult'

export type HasAddon = (addon: AddonKey) => boolean

/** How orders are shown and what they allow. What is left out is as with the mall's own. */
export interface OrderRules {
  orderPage?: string
  /** Where its parcels are followed. */
  parcelPage?: string
  /** The page of a bought goods line; empty where it has none. */
  goodsPage?(line: OrderGoodsRecord, order: OrderRecord): string
  /** The cart in which its goods are bought again. */
  cart?(order: OrderRecord): {
    page: string
    list: () => Promise<CartGroup[]>
    add: CartCall
  }
  /** Whether they offer what others do. */
  offers?(action: OrderAction, order: OrderRecord, has: HasAddon): boolean
  /** Whether goods can be given back; each line says the rest. */
  refunds?(order: OrderRecord, has: HasAddon): boolean
  /** Whether one of its lines can, where the mall's own rule doesn't decide it. */
  refundable?(line: OrderGoodsRecord, order: OrderRecord): boolean
  /**
   * The server tells the price in words, such as points. They stand in the total of a card, or among the order's amounts:
   * beside the money that was paid, or in its place.
   */
  priceWords?: 'total' | 'beside' | 'instead'
}

/** What follows from who supplied the goods of an order. */
export interface SupplyRules extends Pick<OrderRules, 'offers' | 'refunds'> {
  /** The page that takes refunds. */
  refundPage?: string
  /** What the page for the number of a returned parcel is told. */
  refundKey?: string
  /** Each line has a supplier of its own. */
  isMixed?: true
  /** Physical stores have a currency symbol of their own. */
  currency?: 'store'
}

/** One kind of sale, under each name that a part of the app or the server has for it. */
export interface OrderKind {
  /** In the submit page's query, and as `order_source`. */
  key: string
  /** As `marketing_type` of goods and orders, where it isn't the key. */
  marketing?: string
  /** For a client build "ferry", whose goods and orders are marked by `is_ferry_goods` and `is_ferry_order`. */
  build?: string
  checkout?: KindRules
  goods?: GoodsRules
  orders?: OrderRules
  supply?: SupplyRules
}
