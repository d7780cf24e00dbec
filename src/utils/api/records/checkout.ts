import type { CouponRecord } from './coupon'

/** One deduction row of a preview or an order. */
export interface Deduction {
  name?: string
  money?: string | number
  /** 1: the shopper switches it on and off. */
  is_show_radio?: number | boolean
  is_use?: number | boolean
  extra?: string[]
}

/** The coupons, points and other deductions of a preview or an order, by key. */
export interface DeductMap {
  coupon?: {
    /** 0: this order takes none. Not all servers say. */
    is_can_use?: number
    list?: CouponRecord[]
    discount_money?: string | number
    /** Stock by specification, for exchange coupons. */
    goods_stock?: Record<string, number>
    /** How many coupons of one kind one order takes, by coupon id. */
    exchange_type_coupon_max_use_num?: Record<string, number>
  }
  score?: { name?: string; deduct_val: number; money: string | number; is_can_use?: number }
  member_card?: Deduction & {
    /** `discount` in tenths, as coupons have it. Without a list nothing can be chosen. */
    list?: { id: number; name: string; discount?: string | number }[]
    discount_money?: string | number
  }
  free_shipping?: Deduction & { tips?: string }
  [key: string]: Deduction | object | undefined
}

export interface PreviewLine {
  goods_id: number
  attr_id: number
  goods_name: string
  goods_attr_name?: string
  pic_url: string
  num: number
  price: string | number
  unit?: string
  sort?: number
  goods_subtype?: number
  /** An amount in words, such as a price in points; it stands in place of the money price. */
  extra_info?: string
  [priceField: string]: unknown
}

export interface PreviewGoods {
  goods_name?: string
  num: number
  /** 1: it can be ordered. Not all servers say. */
  status?: number
  goods_details?: PreviewLine[]
  symptom_list?: string[]
}

/** One merchant's part of a preview. */
export interface OrderShopGroup {
  mch_order_info?: { mch_id: number; mch_name?: string; logo?: string }
  /** By goods id. */
  goods?: Record<string, PreviewGoods>
}

export interface OrderAddressInfo {
  id: number
  name: string
  mobile: string
  province?: string
  city?: string
  district?: string
  town?: string
  community?: string
  detail?: string
  latitude?: string | number
  longitude?: string | number
}

/** What an order costs, and what the server tells with it. */
export interface PricePreview {
  group_order_goods?: OrderShopGroup[]
  marketing?: { deduct?: DeductMap; credit?: Deduction }
  /** Empty, in one of several forms, when the order has no address yet. */
  address_info?: OrderAddressInfo | [] | null
  /** 1: it is ordered only with an address. */
  is_address?: number
  total_pay_money: string | number
  /** What the order costs without coupons. */
  total_pay_money_not_coupon?: string | number
  pay_money?: string | number
  total_pay_score?: number
  shipping_type?: number
  option_list?: { key: number; name: string }[]
  /** What the shopper may choose from; a record only names the types. */
  shipping_type_list?: { id: number; name: string }[] | Record<string, string>
  /** Where buyers collect what they order from a store. */
  store_address?: string
  /** 1: the address lies beyond the places that the shop delivers to. */
  out_of_range?: number
  /** The least that the shop delivers for. */
  initial_delivery_amount?: number | string
  addons?: {
    StoreNumber?: { is_input?: number; is_store_number_required?: number }
    /** A contract that has to be signed before these goods are ordered. */
    ElectronicSign?: { contract_id: number; tips?: string }
  }
  is_sign_agreement?: number
  show_invite_form?: number
  is_need_pay?: number
}

/** The price of goods. */
export interface OrderPreview extends PricePreview {
  group_order_goods: OrderShopGroup[]
}

/** As activities tell it, which keep to themselves whether the order needs an address. */
export type ActivityPreview = Pick<
  OrderPreview,
  | 'group_order_goods'
  | 'address_info'
  | 'marketing'
  | 'shipping_type'
  | 'shipping_type_list'
  | 'total_pay_money'
>

/** What is ordered and how; the server prices it. Openers may pass further fields for their add-on. */
export interface OrderData {
  goods_id?: number
  attr_id?: number
  attr_ids?: number[]
  num?: number
  /** Of goods from a stores' cart one for each of `attr_ids`. */
  store_id?: number | number[]
  address_id?: number
  contact_name?: string
  contact_phone?: string
  from?: string
  marketing_type?: string
  is_use_buying_card?: boolean
  /** Empty while nothing is chosen. */
  shipping_type?: number | ''
  location_style?: number
  latitude?: number | string
  longitude?: number | string
  user_coupon_ids?: number[]
  is_use_score?: boolean
  is_use_credit?: boolean
  user_card_ids?: number[]
  medication_recipient_id?: number
  symptom?: { items: string[]; goods_id: number | '' }
  eight_template_id?: number
  /** The invitation of a subsidised purchase. */
  subsidy_info?: { model_id: string; model_phone: string }
  appointment_time?: string
  active_id?: number
  remark?: string | Record<string, string>
  mobile?: string
  extra_info?: { valet_order?: { mobile: string; captcha?: string; parent: string }; [part: string]: unknown }
  [field: string]: unknown
}

export interface SubmitRequest {
  data: OrderData
  /** "buy_now" or "cart". */
  type: string
}

export interface Transaction {
  trade_no: string
  trade_id: number
  order_ids?: number[]
  rand_rule?: unknown[]
}

export interface CreatedOrder {
  transaction?: Transaction
  surplus_second?: number
  /** JSON text `{route}`, a route, or empty. */
  pay_success_page?: string
  is_jump?: number
  open_group_id?: number
  order_id?: number
  is_system?: number
}
