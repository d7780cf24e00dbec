import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CouponRecord } from '@/utils/api/records/coupon'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A coupon with what its owner may do with it. */
export interface CouponDetail extends Omit<CouponRecord, 'id'> {
  /** Its fixed period, in seconds. */
  begin_at?: number | string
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

/** A goods that a coupon counts for. */
export interface ScopeGoodsRow {
  id?: number
  goods_name: string
  cover_pic: string
  original_price: Amount
  price: Amount
  /** 3: a service to be booked. */
  goods_type?: number
  /** Set: sold by a physical store. */
  store_id?: number | string
}

/** A store, or a merchant, that a coupon counts in. */
export interface ScopeShopRow {
  id: number
  store_name: string
  logo_img: string
  praise?: Amount
  sales_volume?: Amount
}

/** An empty list where the coupon names nothing of the kind; a page, even without rows, where it does. */
export type ScopePage<Row> = [] | (PageList<Row> & { page: number; page_size: number })

export interface CouponScopeLists {
  coupon?: { store_id?: number | string }
  goods_page_list: ScopePage<ScopeGoodsRow>
  mch_page_list: ScopePage<ScopeShopRow>
  store_page_list: ScopePage<ScopeShopRow>
}

interface DetailQuery {
  coupon_id: number | string
  from_type: number | string
  store_id?: number | string
  user_coupon_id?: number | string
}

/** These serve the mall's coupons and those of stores alike. */
export const couponApi = coreApi('coupon/v1/coupon', {
  detail: post<DetailQuery, CouponDetail & { coupon_info?: CouponDetail }>('detail', {
    numbers: ['type', 'appoint_type', 'expire_type', 'exchange_voucher_type', 'is_giving'],
  }),
  scope: get<PageQuery & { coupon_id: number | string; from_type: number | string }, CouponScopeLists>(
    'detail-list',
    { numbers: ['goods_type', 'page_count'], showLoading: true },
  ),
  /** Refused where the owned copy doesn't count for the goods. */
  jumpCheck: get<{ goods_id: number; user_coupon_id: number | string; from_type: number | string }, null>(
    'jump-check',
    { showLoading: true },
  ),
})
