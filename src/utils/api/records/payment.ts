/** Codes of the pay types that the cashier treats specially; every other code is an outside channel. */
export const PayType = {
  instalment: 2,
  balance: 5,
  joinPayCard: 8,
  score: 12,
  unionPayCard: 16,
  huifuCard: 18,
  digitalCurrency: 27,
  offlineQrCode: 100,
  consumerCard: 110,
} as const

/**
 * The mall's own accounts, in the order in which they are named. `held`: what the list of ways to pay calls their amount;
 * `amount`: what the cashier does.
 */
export const accounts = [
  { type: PayType.balance, name: '余额', held: 'balance', amount: 'wallet' },
  { type: PayType.score, name: '积分', held: 'total_score', amount: 'wallet_score' },
  { type: PayType.consumerCard, name: '消费卡', held: 'consumer_card', amount: 'consumer_card' },
  { type: PayType.digitalCurrency, name: '数字币', held: 'digital', amount: 'digital' },
] as const
type Account = (typeof accounts)[number]

export type AccountAmounts = Partial<Record<Account['amount'], number | string>>

export interface InstalmentPeriod {
  period: number
  title: string
  /** Percent of each instalment. */
  fee: number | string
}

export interface PayTypeItem {
  name: string
  img: string
  /** `PayType`, or that of an outside channel. */
  pay_type: number
  /** Goes back with the payment. */
  trade_type: string
  /** "alipay" entries don't work inside the WeChat browser. */
  action?: string
  /** 1: one of the mall's own accounts. */
  is_wallet?: number
  /** 1: may be combined with one of the mall's accounts. */
  is_mixed_online?: number
  /** May be combined with an outside channel. */
  is_enable_group?: number | boolean
  /** What remains to be paid by another type when this account is chosen. */
  unpaid_money?: number | string
  is_disable?: number
  qrcode_url?: string
  children?: { name: string; img: string; expand: { period: InstalmentPeriod[] } }[]
}

export interface PayTypesReply {
  /** A list, or a record whose order counts. */
  list: PayTypeItem[] | Record<string, PayTypeItem>
  wallet?: Partial<Record<Account['held'], number | string>>
  limit_payment_return?: { MIXED_TYPE?: number; MIXED_AMOUNT?: number | string }
}

/** The trade that the cashier pays. Hosts may add fields of their own, which go into the payment. */
export interface PayOrder {
  trade_no: string
  trade_id?: number
  order_ids?: number[] | number
  order_type?: string
  order_id?: number
  source?: number
  transaction_password?: string
  is_pay_group?: number
  /** Set: the way of paying may be changed. */
  isShowEdit?: boolean
  /** The mall's rules for a random reduction; empty: none. */
  rand_rule?: unknown[]
  /** 1: such a reduction, where only the page has its rules. */
  is_enable_rand_fee?: number
  /** A fresh trade for the same order, which a second try needs. Without it the same trade is paid. */
  renew?: () => Promise<{ trade_no: string; trade_id?: number }>
  /** What its order costs now. It is read before the payment, as a seller may have changed it. */
  amount?: () => Promise<number | string | undefined>
  /** Whether the order is paid, be it by another trade: there the mall can tell without a trade's id, too. */
  isPaid?: () => Promise<boolean>
  /**
   * What the order is known by, where each call for its payment brings another trade: "pay 12". Several that are paid
   * together stand with commas between them.
   */
  orderKey?: string
  /** What is paid, for who can't be told the amount. */
  subject?: string
  [field: string]: unknown
}

export interface PaymentRequest {
  pay_type: number | string | number[]
  trade_type: string | Record<string, string>
  trade_no: string
  trade_id?: number
  transaction_password?: string
  is_store_pay?: 1
  period?: number
  card_id?: number
  [field: string]: unknown
}

/**
 * The reply of a payment: for a channel what the phone's payment needs, in `pay_info` or as the whole of it; for a large
 * amount the identifier that goes into the transfer's remark.
 */
export type PaymentReply =
  | string
  | {
      pay_info?: unknown
      account_tis?: string
      /** For the provider's cashier in WeChat. */
      extraData?: object
      /** Alipay's payment page, for the app in a browser. */
      zfbUrl?: string
      orderId?: number
      [parameter: string]: unknown
    }

export interface TradeReply {
  trade_no: string
  trade_id: number
  rand_rule?: unknown[]
}

/** What WeChat's own payment is started with. */
export interface WeChatPayment {
  timeStamp: string | number
  nonceStr: string
  package: string
  signType: string
  paySign: string
}
