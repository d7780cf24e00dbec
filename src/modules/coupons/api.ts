import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CouponDetail, CouponRecord, UserCouponRecord } from '@/utils/api/records/coupon'
import type { GoodsSort } from '@/utils/api/records/goods'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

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
export type ScopePage<Row> = [] | null | (PageList<Row> & { page: number; page_size: number })

/** The page, where the coupon names something of the kind. */
export const namedPage = <Row>(page: ScopePage<Row>) => (page && 'list' in page ? page : undefined)
export const rowsOf = <Row>(page: ScopePage<Row>) => namedPage(page)?.list ?? []

export interface CouponScopeLists {
  coupon?: { store_id?: number | string } | null
  goods_page_list: ScopePage<ScopeGoodsRow>
  mch_page_list: ScopePage<ScopeShopRow>
  store_page_list: ScopePage<ScopeShopRow>
}

interface ScopeQuery extends PageQuery {
  coupon_id: number | string
  from_type: number | string
  keyword?: string
  sort_type?: GoodsSort
  /** With `sort_type` "price": true for the cheapest first. */
  sort_price?: boolean
}

interface DetailQuery {
  coupon_id: number | string
  from_type: number | string
  store_id?: number | string
  user_coupon_id?: number | string
}

interface OwnedQuery extends PageQuery {
  /** `CouponUsedStatus`. */
  used_status: number
  /** `CouponType`s, "1,3"; without it all. */
  types?: string
}

export interface OwnedCoupons extends PageList<UserCouponRecord> {
  /** 1: they may be given to others. */
  is_coupon_center: number
}

interface OfferQuery extends PageQuery {
  /** `CouponType`; without it all. */
  type?: number
}

/** A store presents itself in a video, and whoever watches it may take the coupon. */
export interface CouponVideo {
  title: string
  video_url: string
  coupon: CouponRecord
}

/** The coupons of the mall's stores have a back end of their own. */
export const storeCouponApi = coreApi('store/v1/coupon', {
  numbers: ['use_time'],
  owned: get<OwnedQuery, OwnedCoupons>('my-coupon-list'),
  offers: get<OfferQuery, PageList<CouponRecord>>('receive-list'),
  video: getRecord<{ coupon_id: number | string }, CouponVideo>('coupon-video'),
})

export const couponApi = coreApi('coupon/v1/coupon', {
  numbers: ['use_time'],
  owned: get<OwnedQuery, OwnedCoupons>('my-coupon-list'),
  offers: get<OfferQuery, PageList<CouponRecord>>('receive-list'),
  // The others serve the mall's coupons and those of stores alike.
  detail: post<DetailQuery, CouponDetail & { coupon_info?: CouponDetail }>('detail'),
  scope: get<ScopeQuery, CouponScopeLists>('detail-list', { showLoading: true }),
  /** Refused where the owned copy doesn't count for the goods. */
  jumpCheck: get<{ goods_id: number; user_coupon_id: number | string; from_type: number | string }, null>(
    'jump-check',
    { showLoading: true },
  ),
})
