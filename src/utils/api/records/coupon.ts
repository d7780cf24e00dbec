import type { Amount } from '@/utils/values/money'

export const CouponType = { discount: 1, reduction: 2, deduction: 3, exchange: 4 } as const
/** Who stands behind a coupon. */
export const CouponFromType = { platform: 1, store: 2 } as const
/** On what a coupon counts. The last two: the mall's goods and those of the shops that it names. */
export const CouponAppointType = {
  categories: 1,
  goods: 2,
  all: 3,
  stores: 4,
  merchants: 5,
  storeGoods: 6,
  withMerchants: 7,
  withStores: 8,
} as const
/** The filter of a person's own coupons. */
export const CouponUsedStatus = { all: 0, used: 1, unused: 2, expired: 3, given: 4 } as const
/** A copy that its owner has put up for somebody: still to be taken, or taken. */
export const CouponGivingStatus = { offered: 1, taken: 2 } as const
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
  /** `CouponExpireType` */
  expire_type?: number
  expire_day?: number
  effect_days?: number
  /** In seconds. */
  start_time?: number | string
  end_time?: number | string
  end_at?: string
  /** `CouponFromType` */
  from_type?: number
  /** `CouponAppointType`. */
  appoint_type?: number
  /** Set: it counts on these goods or categories only. */
  goods_ids?: unknown
  cate_ids?: unknown
  store_id?: number | string
  rule?: string
  /** 1: owned copies may be given away. */
  is_giving?: number
  /** How often a copy may change hands; 0 without end. */
  give_time?: number
  share_title?: string
  /** 2: shared with `share_img`. */
  share_img_type?: number
  share_img?: string
  /** 3 or 4: no longer valid. */
  coupon_status?: number
  /** How many more the person may take. */
  remainder_count?: number
  /** 1: nothing is left to take. */
  is_receive?: number
}

/** A copy that somebody owns. */
export interface UserCouponRecord {
  id: number
  coupon_id: number
  coupon?: CouponRecord
  /** `CouponFromType` */
  from_type?: number
  /** In seconds. */
  start_time: number | string
  end_time: number | string
  store_id?: number | string
  mch_id?: number | string
  is_use?: number
  /** `CouponGivingStatus`. */
  giving_status?: number
  /** 3 or 4: no longer valid. */
  coupon_status?: number
  is_show_use_btn?: number | boolean
  /** How often it has changed hands; in a store's list when it did. */
  give_time?: number
  use_time?: number
  /** Who has it now. */
  give_name?: string
  give_mobile?: string
  /** How the app shows it: closed to a choice, or chosen. */
  disabled?: boolean
  checked?: boolean
}

/** A copy that was put up for somebody else through a link. */
export interface CouponShareLog {
  log_id: number
  giving_status: number
  /** Who took it. */
  receive_user_id?: number | string
  /** The copy that they own since. */
  get_user_coupon_id?: number
  coupon_id: number
  coupon?: CouponRecord
  store_id?: number | string
  /** `CouponFromType` */
  from_type?: number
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
  coupon_id: number | string
  /** Where in the app it was taken; the server counts by it. */
  receive_type: number
  from_type: number
  /** 1 from the mall, 2 from somebody who gave it. */
  type: 1 | 2
  coupon_share_log_id?: number | string
  store_id?: number | string
}

export interface ReceivedCoupon {
  user_coupon_id: number
}

/** A coupon with what its owner may do with it. */
export interface CouponDetail extends Omit<CouponRecord, 'id' | 'end_at'> {
  /** What it is worth, in words. */
  content?: string
  /** Its fixed period, in seconds. */
  begin_at?: number | string
  end_at?: number | string
  /** Set: one of a merchant. */
  mch_id?: number | string
  /** 1: no longer valid. */
  is_lapse?: number | boolean
  is_lapse_by_latest_user_coupon?: number | boolean
  /** Of a copy that was put up for somebody: its giver, who took it, and what they own since. */
  user_id?: number | string
  receive_user_id?: number | string
  get_user_coupon_id?: number
}

/** A coupon as the link that shares it shows it. */
export interface SharedCoupon extends CouponDetail {
  id: number
  /** What it counts for: ids of categories, goods or stores, as `appoint_type` says. */
  couponLink?: number[] | null
  coupon_picture?: string
  give_user_name?: string
}

export interface SharedCouponQuery {
  coupon_id: number | string
  /** 0: shared as such, not a copy that somebody gives away. */
  coupon_share_log_id: number | string
}

/** Puts a copy up for whoever opens the link with the log's id first. */
export interface CouponGift {
  coupon_id: number | string
  user_coupon_id: number | string
}
