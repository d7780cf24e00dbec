import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { Amount } from '@/utils/values/money'

/** What a member is paid to: shown to who buys from them. */
export interface PayWay {
  type: 'wechat' | 'zhifubao' | 'card'
  /** Whose account it is. */
  name: string
  account: string
  /** Of a card alone. */
  bank?: string
}

export const payWayNames: Record<PayWay['type'], string> = {
  wechat: '微信',
  zhifubao: '支付宝',
  card: '银行卡',
}

export interface TokenCentre {
  id: number
  /** Its owner. */
  user_id?: number
  mobile?: string
  region?: { province: string; city: string }
  exchange_name?: string
  /** In the mall's money. */
  transaction_price?: { green_point_price?: Amount; tong_securities_price?: Amount }
  userinfo?: { avatar_url?: string }
  existing_tong_securities?: Amount
}

interface TradePartner {
  user_id: number
  nickname?: string
  mobile?: string
  avatar_url?: string
}

/** A sale of token securities, with the state that it has for each side. */
export interface TradeOrder {
  id: number
  order_sn: string
  /** How many token securities. */
  num: Amount
  /** Of one of them. */
  price: Amount
  /** What the buyer pays the seller for all of them. */
  seller_income_price?: Amount
  created_at: string
  seller?: TradePartner
  /** Nobody while it is on sale. */
  buyer?: TradePartner | null
  seller_order_status: number
  buyer_order_status: number
  refuse_reason?: string
}

/** What who asks does in a trade at a centre, */
export const CentreTradeType = { sale: 1, purchase: 2 } as const
/** and in one with another member, where the numbers are the other way round. */
export const MemberTradeType = { purchase: 1, sale: 2 } as const

export interface CentreTradeOrder extends TradeOrder {
  type: number
  /** 10: cancelled. */
  order_status: number
  exchange_name?: string
  /** Pictures of the payment, joined by ",". */
  payment_link_img?: string
}

/** The same as its buyer sees it, who has to know how to pay. */
export type CentrePurchase = Omit<CentreTradeOrder, 'payment_link_img'> & {
  payment_link_img?: string[]
  pay_ways: PayWay[]
  /** Seconds until it closes unpaid. */
  surplus_second?: number
}

/** A trade between two members, without a centre. */
export interface UserTradeOrder extends TradeOrder {
  type: number
  payment_link_img?: string
  /** Pictures of the receipt, joined by ",". */
  receipts_link_img?: string
  pay_ways?: PayWay[]
}

/** What the sell page tells before anything is sold. */
export interface SellTerms extends PasswordRule {
  tong_securities: Amount
  tong_securities_price: Amount
  /** In per cent of what is sold, taken on top of it. */
  handling_fee?: Amount
  /** How many shares of the equity fund one token security gives; without it they can't be sold to the fund. */
  sharehold_rate?: Amount
  /** What the member was paid to last time. */
  pay_ways?: PayWay[]
}

export interface BuyTerms {
  exchange_name?: string
  existing_tong_securities: Amount
  tong_securities_price: Amount
}

/** What the owner of a centre decides. */
export interface CentreSetting {
  exchange_name: string
  mobile: string
  green_point_price: Amount
  tong_securities_price: Amount
}

/** Who wants to open a centre in a city without one. */
export interface CentreApplication {
  province: string
  city: string
  exchange_name: string
  name: string
  mobile: string
  note: string
}

export interface CentreStanding {
  /** 0 never applied, 1 under review, 2 approved, 3 refused. */
  status: number
  applyInfo?: Partial<CentreApplication> & { reason?: string }
}
