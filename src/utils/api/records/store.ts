import type { Amount } from '@/utils/values/money'
import type { CouponRecord } from './coupon'
import type { GoodsRecord, GoodsRow } from './goods'
import type { PageQuery } from './page'

/** Points that may pay a part of an order, by the order's amount. */
export interface StoreScoreDeduction {
  min: Amount
  max: Amount
  /** In per cent of the amount. */
  deduction_ratio: Amount
}

/** A goods of a shop's list. */
export interface ShopGoods extends Pick<
  GoodsRow,
  | 'id'
  | 'goods_name'
  | 'cover_pic'
  | 'price'
  | 'original_price'
  | 'sales_num'
  | 'is_show_sales'
  | 'num'
  | 'every_num'
  | 'goods_type'
> {
  store_id?: number
  mch_id?: number
  /** 1: it opens in the stores' own goods page. */
  show_style?: number
}

/** A goods of a physical store as the store's lists show it. */
export interface StoreGoodsRecord extends Omit<ShopGoods, 'mch_id'> {
  store_id: number
  /** `show_style` in lists of stores' goods by category. */
  show_type?: number
  /** What a member earns who shows it in a film. */
  earned?: Amount
}

/** What a store gives away, in its own records: neither by name nor with the terms. */
export type StoreOffer = Pick<CouponRecord, 'id' | 'type' | 'discount' | 'sub_price' | 'is_receive'>

/** A physical store as lists show it. */
export interface StoreRecord {
  id: number
  store_name: string
  logo_img: string
  address: string
  /** In km from the position that the call sent. */
  distance: Amount
  /** Pictures of the store; the server spells it so. */
  bannar_pic?: { pic_url: string }[]
  /** Stars, up to 5. */
  praise?: Amount
  sales_volume?: number
  /** The store's number, where stores have one. */
  addons_store_number_id?: number | string
  /** When it is open, in words. */
  hours?: string
  coupon_list?: StoreOffer[]
  store_score_deduction?: StoreScoreDeduction[]
  store_goods_list?: StoreGoodsRecord[]
  /** `StoreStyle`; of any other store, blocks open the `route`. */
  store_style?: number
  route?: string
  /** Of a store that the mall's staff picked for a decorated page: its fields as they were then. */
  params?: PickedStore
}

export interface PickedStore extends Partial<
  Pick<StoreRecord, 'id' | 'store_name' | 'praise' | 'sales_volume'>
> {
  route?: string
  img?: string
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

/** A goods that a shop near the shopper is known for. */
export interface FeaturedGoods extends ShopGoods {
  /** The shop that sells it. */
  store_name?: string
  logo_img?: string
  distance: Amount
  /** In per cent. */
  good_comment_rate: Amount
  coupon_list?: CouponRecord[]
}

/** A store as the page of its goods names it. */
export interface SellingStore extends Partial<StoreRecord> {
  /** 1: open now. */
  shop_status?: number
  business_time_start?: string
  business_time_end?: string
}

/** A goods with the store that sells it; one that has closed its service comes without. */
export interface StoreGoodsDetail {
  store?: SellingStore
  goods: GoodsRecord
}

export interface StoreGoodsQuery extends PageQuery {
  store_id: number | string
  /** 0 or empty: all. */
  cate_id?: number | string
  keyword?: string
}

/** Empty: the server's own order. */
export type StoreSort = '' | 'sales_volume' | 'distance' | 'praise'

/** From where distances count. */
export interface PlaceQuery {
  longitude: number | string
  latitude: number | string
}

export interface StoreListQuery extends PageQuery, PlaceQuery {
  cate_id: number | string
  keyword: string
  sort?: StoreSort
}

export interface StoreKind {
  id: number
  name: string
}

/** A category of stores as its own page shows it. */
export interface StoreCategoryLevel {
  /** Empty above the first level. */
  cate_info?: { name?: string; pic?: string; advert_pic?: (string | { pic_url: string })[] }
  /** 1: the kinds of stores aren't offered as a filter. */
  setting?: { is_hide_hotkey?: number }
  list: (StoreKind & { pic: string })[]
}
