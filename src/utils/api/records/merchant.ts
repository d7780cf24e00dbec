import type { Amount } from '@/utils/values/money'
import type { CouponRecord } from './coupon'
import type { OrderRecord, OrderTexts } from './order'
import type { PageQuery } from './page'
import type { ShopCategory, ShopNotice } from './store'

/** A merchant of the mall with all that their own page shows. */
export interface MerchantInfo {
  store_name: string
  logo_img: string
  /** The head's picture. */
  store_background?: string
  /** Of five. */
  praise?: Amount
  /** How much they have sold. */
  sales_volume?: Amount
  store_desc?: string
  notice_list?: ShopNotice[]
  /** Of their goods, in one level. */
  mch_goods_cate_list?: ShopCategory[]
  /** 2: the goods also stand beside their categories. */
  store_style?: number
  goods_count?: number
  comment_count?: number
  /** What they give away. */
  coupon_list?: CouponRecord[]
}

/** A merchant as lists show them. */
export interface MerchantRow {
  id: number
  store_name: string
  logo_img?: string
  /** Of five. */
  praise?: Amount
  sales_volume?: Amount
}

/** All merchants unless narrowed down. */
export interface MerchantsQuery extends PageQuery {
  cate_id?: number | string
  keyword?: string
  longitude?: Amount
  latitude?: Amount
}

/** What has been handed over at a merchant's counter. */
export interface MerchantPickups extends OrderTexts {
  list: (OrderRecord & { order_id: number })[]
}
