import type { Amount } from '@/utils/values/money'
import type { CouponRecord } from './coupon'
import { goodsNumbers, rowNumbers } from './goods'
import type { GoodsRecord, GoodsRow } from './goods'
import type { PageQuery } from './page'

/** Points that may pay a part of an order, by the order's amount. */
export interface StoreScoreDeduction {
  min: Amount
  max: Amount
  /** In per cent of the amount. */
  deduction_ratio: Amount
}

/** A goods of a physical store as the store's lists show it. */
export interface StoreGoodsRecord extends GoodsRow {
  store_id: number
  /** 1: it opens in the stores' own goods page. Lists of stores' goods by category name it `show_type`. */
  show_style?: number
  show_type?: number
}

/** A physical store as lists show it. */
export interface StoreRecord {
  id: number
  store_name: string
  logo_img: string
  address: string
  /** In km from the position that the call sent. */
  distance: Amount
  /** Pictures of the store; the server spells it so. */
  bannar_pic: { pic_url: string }[]
  /** Stars, up to 5. */
  praise?: Amount
  sales_volume?: number
  /** The store's number, where stores have one. */
  addons_store_number_id?: number | string
  /** When it is open, in words. */
  hours?: string
  /** What it gives away. */
  coupon_list?: CouponRecord[]
  store_score_deduction?: StoreScoreDeduction[]
  store_goods_list?: StoreGoodsRecord[]
  /** `StoreStyle`; of any other store, blocks open the `route`. */
  store_style?: number
  route?: string
}

/** How a store's home is laid out. */
export const StoreStyle = { rows: 1, tabs: 2 } as const

/** A category of a shop's own goods. */
export interface ShopCategory {
  id: number
  name: string
  child?: ShopCategory[]
}

export interface ShopNotice {
  title: string
  content: string
}

/** A physical store with all that its own pages show. */
export interface StoreInfo extends Omit<StoreRecord, 'id'> {
  store_id: number
  latitude: number
  longitude: number
  store_img?: string
  store_cate_name?: string
  business_time_start?: string
  business_time_end?: string
  /** Empty where it has none. */
  shop_mobile?: number | string
  /** 1: it isn't called from its home. */
  is_hide_phone?: number
  /** The head's picture. */
  store_background?: string
  /** Set: amounts can be paid there without an order. */
  is_show_cashier?: number
  notice_list?: ShopNotice[]
  share_title?: string
  share_desc?: string
  share_pic?: string
  /** The person follows it. */
  is_collect?: boolean
  store_goods_cate_list_unlimited?: ShopCategory[]
  /** 1: categories in rows above the goods; 2: in a column beside them. */
  default_store_cate_style?: number
  store_desc?: string
  /** Pictures to its description. */
  introduce?: { pic_url: string }[]
  /** JSON text: a list of addresses. */
  license_img?: string
}

export const storeInfoNumbers = [
  'id',
  'store_id',
  'latitude',
  'longitude',
  'store_style',
  'is_hide_phone',
  'is_show_cashier',
  'default_store_cate_style',
] as const

/** A goods with the store that sells it; one that has closed its service comes without. */
export interface StoreGoodsDetail {
  store?: Partial<StoreRecord>
  goods: GoodsRecord
}

export const storeGoodsNumbers = [...rowNumbers, 'store_id', 'show_style', 'show_type'] as const
export const storeGoodsDetailNumbers = [...goodsNumbers, 'store_id'] as const

export interface StoreGoodsQuery extends PageQuery {
  store_id: number | string
  /** 0 or empty: all. */
  cate_id?: number | string
  keyword?: string
}

/** Empty: the server's own order. */
export type StoreSort = '' | 'sales_volume' | 'distance' | 'praise'

export interface StoreListQuery extends PageQuery {
  cate_id: number | string
  longitude: number | string
  latitude: number | string
  keyword?: string
  sort?: StoreSort
}
