import type { Amount } from '@/utils/values/money'
import type { CouponRecord } from './coupon'

/** An order's state; texts for people come with each reply. */
export const OrderStatus = {
  unpaid: 0,
  paid: 1,
  shipped: 2,
  received: 3,
  completed: 4,
  cancelled: 5,
  awaitingPickup: 6,
  awaitingComment: 7,
  closed: -4,
  awaitingConsultationFee: -20,
} as const

export const ShippingType = { express: 1, pickup: 2, local: 3 } as const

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
  goods_details: PreviewLine[]
  symptom_list?: string[]
}

/** One merchant's part of a preview. */
export interface OrderShopGroup {
  mch_order_info: { mch_id: number; mch_name?: string; mch_logo?: string }
  /** By goods id. */
  goods: Record<string, PreviewGoods>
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
  shipping_type?: number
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
  order_ids: number[]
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

/** One line of an order. */
export interface OrderGoodsRecord {
  id: number
  goods_id: number
  goods_attr_id: number
  goods_name: string
  pic_url: string
  attr?: string
  goods_attr_name?: string
  num: number
  unit?: string
  price: string
  original_price?: string
  goods_type?: number
  order_status: number
  is_feedback: number
  order_refund?: { type: number; id: number; is_auto_refund?: number }
  is_show_return_btn?: number
  is_virtual_feedback?: number
  is_hide_refund_btn?: number
  community_goods_setting?: { enable_refund_1?: number }
  is_give_card_coupons?: string | number
  order_source?: string
  platform_store_clerk_code?: number
  extra_info?: string
}

/** What an order comes to: bought on credit, what was paid and what is still owed; some kinds have words for it. */
export type OrderAmount = Pick<
  OrderRecord,
  'pay_money' | 'down_payments' | 'credit_money' | 'marketing_type' | 'extra_info'
>

/** Where an order is collected. */
export interface OrderStore {
  id?: number
  store_name?: string
  shop_mobile?: string
  address?: string
  latitude?: Amount
  longitude?: Amount
}

/** An order as list and detail show it. */
export interface OrderRecord {
  id: number
  /** In records of what became of an order, which may have no id of their own. */
  order_id?: number
  order_no: string
  out_trade_no?: string
  order_status: number
  shipping_type: number
  /** In a list the order's own text; on the order's page the texts of all types. */
  shipping_type_text?: string | Record<string, string>
  shipping_status?: number
  partial_shipment?: number
  partial_shipment_text?: string
  marketing_type?: string
  marketing_id?: number
  marketing?: { deduct?: DeductMap }
  order_source?: string
  store_id?: number
  mch_id?: number
  mall_name?: string
  mall_logo?: string
  detail: OrderGoodsRecord[]
  created_at: string
  /** 1: paid. Not every reply has it. */
  pay_status?: number
  pay_time?: string
  consign_time?: string
  sign_time?: string
  remark?: string
  shipping_money?: string
  change_price?: string
  credit_money?: string
  original_goods_price?: string
  rand_fee?: string
  pay_money: string
  down_payments?: string
  score?: number
  extra_info?: string | Record<string, unknown>
  receiver_name?: string
  mobile?: string
  address?: string
  payment_remaining_seconds?: number
  /** The same in minutes, as client builds tell it. */
  payment_expire_time?: number
  auto_receiving_time?: number
  is_virtual?: number
  is_show_update_address?: number
  is_show_return_btn?: number
  is_valet_order?: number
  can_refund?: number
  valet_order_buyer?: { id: number; nickname: string; mobile: string; avatar_url?: string }
  is_community_order?: number
  is_community_pickup?: number
  pickup_info?: { is_enable_write_off?: number; head_info?: { lat?: Amount; lng?: Amount } }
  /** What a clerk writes off when the order is fetched, and where. */
  clerk_code?: string
  latitude?: Amount
  longitude?: Amount
  community_config?: { is_enable_write_off?: number; is_platform_distribution?: number }
  goods_subtype?: number
  orderPrescriptionDetails?: {
    symptom?: { items: string[] }[]
    medication_recipient?: MedicationPerson
    prescription_status?: number
    prescription_err_msg?: string
  }
  sun_single?: {
    setting?: number
    poster_background?: string
    poster_notch?: string
    price_font_color?: string
    price_bg_color?: string
    border_color?: string
  }
  is_bill?: number
  is_verify?: number
  store_list?: unknown[]
  /** The store of an order that was made in a client build; one of them has a name of its own for it. */
  store?: OrderStore
  dravik_store?: OrderStore
  WaterPurifier?: { is_show?: number; activate_code?: { code: string; status: number }[] }
  VerifyVoucher?: { is_show?: number }
  /** 2: a row that can't be opened. */
  type?: number
  /** 1: an order of that client build. */
  [build: `is_${string}_order`]: number | undefined
}

/** Who takes a medicine that is sold on prescription. */
export interface MedicationPerson {
  id: number
  name: string
  /** 1 = male, 2 = female. */
  sex: number
  age: number
  id_card: string
  mobile: string
}

/** The texts for the codes of an order reply. */
export interface OrderTexts {
  order_status_text?: Record<string, string>
  shipping_type_text?: Record<string, string>
  marketing_type_map?: Record<string, string>
  is_feedback_text?: Record<string, string>
}

/** Fields of orders that come as number or as text. */
export const orderNumbers = [
  'id',
  'order_status',
  'shipping_type',
  'partial_shipment',
  'pay_status',
  'goods_id',
  'goods_attr_id',
  'goods_type',
  'goods_subtype',
  'mch_id',
  'num',
  'type',
  'is_auto_refund',
  'is_bill',
  'is_community_order',
  'is_community_pickup',
  'is_enable_write_off',
  'is_feedback',
  'is_hide_refund_btn',
  'is_platform_distribution',
  'is_show',
  'is_show_return_btn',
  'is_show_update_address',
  'is_valet_order',
  'is_virtual',
  'is_virtual_feedback',
  'can_refund',
  'platform_store_clerk_code',
  'prescription_status',
  'score',
  'setting',
  'sex',
  'status',
] as const

/** Fields of previews that come as number or as text. */
export const previewNumbers = [
  'id',
  'key',
  'mch_id',
  'goods_id',
  'attr_id',
  'goods_subtype',
  'num',
  'shipping_type',
  'is_address',
  'is_can_use',
  'is_input',
  'is_need_pay',
  'is_show_radio',
  'is_sign_agreement',
  'is_store_number_required',
  'is_superposition_use',
  'is_use',
  'out_of_range',
  'show_invite_form',
  'user_coupon_id',
] as const
