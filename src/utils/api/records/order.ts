import type { Amount } from '@/utils/values/money'
import type { DeductMap } from './checkout'

/** An order's state; texts for people come with each reply. */
export const OrderStatus = {
  unpaid: 0,
  paid: 1,
  shipped: 2,
  received: 3,
  completed: 4,
  /** Only servers set it. */
  cancelled: 5,
  awaitingPickup: 6,
  awaitingComment: 7,
  /** What "取消订单" sets. */
  closed: -4,
  awaitingConsultationFee: -20,
} as const

export const ShippingType = { express: 1, pickup: 2, local: 3 } as const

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
  /** `GoodsType` */
  goods_type?: number
  /** `OrderStatus` */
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

/** An order as list and detail show it. */
export interface OrderRecord {
  id: number
  /** In records of what became of an order, which may have no id of their own. */
  order_id?: number
  order_no: string
  out_trade_no?: string
  /** `OrderStatus` */
  order_status: number
  /** `ShippingType` */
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
  /** The course at whose venue it was bought. */
  meetingplace_id?: number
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
  /** Province, city and district; not every server has them apart from the address. */
  region_name?: string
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
  store?: { id: number }
  dravik_store?: { latitude?: Amount; longitude?: Amount }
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
