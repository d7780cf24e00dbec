import type { Amount } from '@/utils/values/money'

export const CouponType = { discount: 1, reduction: 2, deduction: 3, exchange: 4 } as const
/** Who stands behind a coupon. */
export const CouponFromType = { platform: 1, store: 2 } as const
/** From when a coupon counts: from its receipt, in a fixed period, or some days after its receipt. */
export const CouponExpireType = { afterReceipt: 1, period: 2, later: 3 } as const

/** A coupon on offer, or one that somebody owns, as the lists show it. */
export interface CouponRecord {
  id: number
  /** The owned copy. */
  user_coupon_id?: number
  name: string
  /** `CouponType`; some lists send it as text. */
  type: number | string
  /** In tenths: 8.5 pays 85 %. */
  discount?: Amount
  sub_price?: Amount
  min_price?: Amount
  /** Set: a reduction of which an order may use several copies. */
  is_superposition_use?: number | boolean
  /** Of a deduction: 0 takes the whole price off, 1 `sub_price`. */
  exchange_voucher_type?: number
  expire_type?: number
  expire_day?: number
  effect_days?: number
  /** In seconds. */
  start_time?: number | string
  end_time?: number | string
  end_at?: string
  from_type?: number
  /** How many more the person may take. */
  remainder_count?: number
  /** 1: nothing is left to take. */
  is_receive?: number
}

/** A store where a coupon counts. */
export interface CouponStore {
  id?: number
  logo_img?: string
  store_name: string
  /** Its rating. */
  praise?: Amount
  sales_volume?: Amount
  user_coupon_id?: number
}

export interface CouponReceipt {
  coupon_id: number
  /** Where in the app it was taken; the server counts by it. */
  receive_type: number
  from_type: number
  /** 1 from the mall, 2 from somebody who gave it. */
  type: 1 | 2
  coupon_share_log_id?: number
  store_id?: number
}

export interface ReceivedCoupon {
  user_coupon_id: number
}
