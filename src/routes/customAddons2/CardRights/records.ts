import type { Transaction } from '@/utils/api/records/checkout'
import type { Amount } from '@/utils/values/money'

export interface CardMerchant {
  id: number
  merchant_name: string
  logo_img?: string
  address?: string
  latitude?: Amount
  longitude?: Amount
  /** In kilometres. */
  distance?: Amount
  /** `closedText` when it is closed. */
  business_status_text?: string
  business_time_start?: string
  business_time_end?: string
  /** HTML. */
  merchant_desc?: string
  merchant_phones?: string[]
  /** Paths in the mall's web build that a shopper's scan opens; only the merchant's own desk gets them. */
  h5_main_card_url?: string
  h5_service_url?: string
}
export const closedText = '休息中'

export const ExpireType = { days: 1, dates: 2 } as const

/** A main card on sale. */
export interface MainCardRecord {
  id: number
  name: string
  price?: Amount
  total_sales?: Amount
  /** 0: `background` lies below the static root. */
  background_type?: number
  background?: string
  font_color?: string
  expire_type: number
  /** From the purchase. */
  expire_day?: Amount
  begin_at?: string
  end_at?: string
  /** That come with it. */
  sub_card_number?: Amount
  /** HTML. */
  rule?: string
}

/** A service that a merchant gives in the store. */
export interface CardServiceRecord {
  id: number
  name: string
  price?: Amount
  total_sales?: Amount
  cover_pic?: string
  /** Addresses, separated by ",". */
  banner_pic?: string
  video_url?: string
  video_cover_pic?: string
  /** HTML. */
  rule?: string
}

export const CardStatus = { usable: 1, expired: 2, ended: 3 } as const

interface HeldCard {
  id: number
  main_card?: MainCardRecord
  merchant?: CardMerchant
  card_status: number
}

export interface UserMainCard extends HeldCard {
  sub_card_number?: Amount
  /** Given away by now. */
  send_sub_card_number?: Amount
  /** That the next gift hands over; 0 when none is left. */
  transfer_sub_card_id?: number
}

export interface UserSubCard extends HeldCard {
  start_time?: Amount
  end_time?: Amount
  is_use?: number
  /** 1: given on. */
  is_giving?: number
}

/** A main or a sub card. */
export type AnyHeldCard = UserMainCard & Partial<Omit<UserSubCard, keyof UserMainCard>>

/** What the link of a gift shows. */
export interface SubCardGift {
  /** The giver. */
  user?: { avatar_url?: string; nickname?: string }
  main_card?: MainCardRecord
  merchant?: CardMerchant
  /** 1: somebody has received it. */
  is_giving?: number
}

export interface CardGiftRecord {
  /** The given sub card's. */
  id: number
  is_use: number
  /** Who holds it now. */
  user?: { nickname?: string }
  created_at?: Amount
}

export type CardCounts = Record<
  `total_${'main' | 'sub'}_card_${'' | 'available_' | 'expired_'}count`,
  number | undefined
>

/** What a store's code stands for. */
export interface StoreCodeContent {
  /** The merchant's. */
  id?: number
  /** "1": who comes by it may buy. */
  isQrCode?: string | number
  /** The merchant's tab that it opens. */
  qrCurrent?: number
  pid?: Amount
}

// --- orders ---

/** What is ordered, as the order calls are told. */
export const OrderType = { card: 1, service: 2 } as const
/** The same as lists and pages tell them apart. */
export const CardRightsOrderKind = { card: 0, service: 1 } as const
export type CardRightsOrderKind = (typeof CardRightsOrderKind)[keyof typeof CardRightsOrderKind]

export const ServiceOrderStatus = { unpaid: 0, waiting: 1, done: 2, refused: 3 } as const

export interface CardRightsOrderQuery {
  /** The main card or the service. */
  id: number
  num: 1
  merchant_id: number
  order_type: number
  /** The held card that a service is taken with. */
  main_card_id?: string
  sub_card_id?: string
}

export interface CardRightsPreview {
  merchant_name?: string
  list: { logo?: string; name?: string; price?: Amount; num?: Amount }[]
  total_original_price?: Amount
  discount_quota?: Amount
  total_price?: Amount
  /** The held card that it is taken with. */
  user_main_card_id?: number
  user_sub_card_id?: number
}

interface BoughtItem {
  cover_pic?: string
  name?: string
  price?: Amount
  num?: Amount
}

export interface CardRightsOrder {
  id: number
  order_no: string
  order_status: number
  /** Before reductions. */
  price?: Amount
  discount_quota?: Amount
  rand_fee?: Amount
  pay_money?: Amount
  pay_time_text?: string
  pay_type_text?: string
  /** The buyer's card that it concerns. */
  relate_card_id?: number
  /** 1: a main card, else a sub card. */
  card_type?: number
  user?: { avatar_url?: string; nickname?: string; id?: number; mobile?: string }
  merchant?: CardMerchant
  main_card_snapshot?: BoughtItem
  service_snapshot?: BoughtItem
}

/** A trade for an order that was left unpaid. */
export interface OrderPayment {
  transaction: Pick<Transaction, 'trade_no' | 'trade_id' | 'rand_rule'>
  pay_success_page?: string
}

// --- the merchant's desk ---

export const ApplyStep = { none: 0, underReview: 1, approved: 2, rejected: 3 } as const

export interface MerchantEnterStatus {
  apply_step: number
  /** Why the application was rejected. */
  check_remark?: string
  settings?: {
    /** 1: the form asks for a business licence. */
    is_need_license?: number
    /** 1: one may apply with the form now. */
    is_can_enter?: number
    /** 2: who buys one of the entry goods becomes a merchant. */
    enter_model?: number
  }
  /** The person's own, once approved. */
  merchant?: CardMerchant
}

export interface MerchantEntryForm {
  /** 0: a new application. */
  id: number
  isLicense: string
  merchant_owner: string
  merchant_mobile: string
  vcode: string
  storetype: string
  merchant_name: string
  address: string
  detail_address: string
  merchant_desc: string
  logo_img: string
  license_img: string
  banner_pic: string
  longitude: string
  latitude: string
  merchant_phone: string[]
  business_time_start: string
  business_time_end: string
}

/** Whoever buys these becomes a merchant. */
export interface EntryGoodsRow {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export type MerchantStatistics = Record<
  `${'' | 'main_card_' | 'service_'}total_amount` | 'total_count' | 'main_card_count' | 'service_count',
  Amount | undefined
>

export interface SalesRank {
  name?: string
  total_amount?: Amount
}
