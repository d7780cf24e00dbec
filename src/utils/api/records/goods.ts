import type { Amount } from '@/utils/values/money'
import type { CouponRecord } from './coupon'
import type { PageList, PageQuery } from './page'

export const GoodsType = { normal: 1, virtual: 2, reservation: 3 } as const

/** The `goods_subtype` of medicine that is sold on prescription. */
export const prescriptionOnly = 1
export type GoodsType = (typeof GoodsType)[keyof typeof GoodsType]

/** One dimension that a goods is chosen by: colour, size ... */
export interface AttrGroup {
  /** Few servers tell it. */
  attr_group_name?: string
  attr_list: { attr_id: number; attr_name: string }[]
}

/** One combination of specification values with its price; orders and carts name it as `attr_id`. */
export interface SkuRecord {
  id: number
  /** The `attr_id` of each group in group order, joined by ":"; a number when there is one group. */
  sign_id: string | number
  price: Amount
  member_price?: Amount
  /** What it takes in points, in words: "1680积分". */
  exchange_price?: string
  stock: number
  pic_url?: string
  /** Reservation goods: minutes of service, and the earliest time that can be booked. */
  service_min?: number
  lately_time?: { time: string }
}

/** A goods as lists, groups and recommendations show it. */
export interface GoodsRow {
  id: number
  goods_name: string
  subtitle?: string
  cover_pic: string
  price: Amount
  original_price?: Amount
  member_price?: Amount
  sales_num: number
  /** False hides the number sold. */
  is_show_sales?: boolean
  stock?: number
  /** 0: off sale. */
  status?: number
  /** The most that a promoter earns with it. */
  max_income?: Amount
  goods_type?: GoodsType
  /** The physical store that sells it. */
  store_id?: number
  /** 0: one specification only, so it goes into the cart without a choice. */
  is_attr?: number
  is_collect?: number
  /** How many of it are in the person's cart. */
  num?: number
  /** The most that one person may buy; 0: no limit. */
  every_num?: number
}

export interface GoodsRecord {
  id: number
  goods_name: string
  subtitle?: string
  cover_pic: string
  /** JSON text: a list of addresses or `{pic_url}`. */
  bannar_pic: string
  video_url?: string
  video_cover_pic?: string
  price: Amount
  original_price?: Amount
  member_price?: Amount
  /** What it takes in points, in words: "1680积分". */
  exchange_price?: string
  is_specified_level?: number
  specified_level_price?: { levels_member_price: { name: string; member_price: Amount }[] }
  sales_num: number
  /** False hides the number sold. */
  is_show_sales?: boolean
  stock: number
  /** HTML. */
  detail: string
  /** 0: one specification only, the first of `attr`. */
  is_attr: number
  /** JSON text of `AttrGroup[]`. */
  attr_groups: string
  attr: SkuRecord[]
  every_num?: number
  /** The member level of who asks. */
  level?: number
  /** 0: taken off sale. */
  is_on_sale: number
  can_add_to_cart?: boolean
  is_collect?: number
  mch_id?: number
  /** The physical store that sells it, in its own currency. */
  store_id?: number
  /** The goods' own kind of sale; it goes before the one that the page was opened with. */
  goods_source?: string
  goods_type: GoodsType
  /** 1: on prescription. */
  goods_subtype?: number
  /** 1: goods of that client build. */
  [build: `is_${string}_goods`]: number | undefined
  /** "Guess what you like". */
  extra2_goods_list?: GoodsRow[]
  gift_goods_list?: { gift_goods_id: number; cover_pic: string; gift_num: number; goods_name: string }[]
  /** 1: an invitation code comes before buying. */
  is_bind_popups?: number
  is_valet_order?: number
  addons_config?: { ValetOrder?: { is_show_valet_order_btn?: boolean } }
  customer_service?: {
    hide_service_entry?: boolean
    web_service_applets?: string
    web_service_enterprise_id?: string
  }
  home_text?: string
  /** What can be taken for it. */
  coupon_list?: CouponRecord[]
  /** `SaleState` of a timed sale, and the seconds until it changes, where they are known. */
  activity_status?: number
  remain_time?: number
  system_score?: Amount
  /** Further prices that were asked for in `addonsFields`. */
  [asset: `Addons_${string}`]: Amount | undefined
}

export const SaleState = { coming: 1, running: 2, over: 3 } as const

/** A goods in a flash sale has the state of the sale; a newer one may stand beside it. */
export interface FlashSaleGoods {
  goods: GoodsRecord
  status?: number
  remain_time?: number
}

export interface GoodsCategory {
  id: number
  name: string
  pic: string
  /** 0: first level. */
  parent_id: number
  mch_id?: number
  /** In the tree call only. */
  child?: GoodsCategory[]
}

export interface GoodsComment {
  id: number
  /** Servers have two names each for the buyer's portrait and for the pictures. */
  avatar_url?: string
  avatar?: string
  pic_url?: string[]
  pic_list?: string[]
  /** Picture and name of a comment that the shop entered. */
  virtual_avatar?: string
  nickname?: string
  virtual_user?: string
  mobile?: string
  level?: number
  created_at: string
  /** Stars, up to 5. What is said of a shop has none. */
  score?: number
  content: string
  reply_content?: string
}

export const CommentFilter = { all: 0, bad: 1, middling: 2, good: 4 } as const
export type CommentFilter = (typeof CommentFilter)[keyof typeof CommentFilter]

export interface GoodsComments {
  comment_count?: { name: string; count: number }[]
  /** Names of the member levels by number. */
  level_arr?: Record<number, string>
  comments?: PageList<GoodsComment> & { count?: number }
  /** Satisfied buyers in per cent. */
  good_rate?: number
}

export interface FavouriteGoods {
  goods_id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export type GoodsSort = 'all' | 'sales' | 'new' | 'price'

export interface GoodsListQuery extends PageQuery {
  keyword?: string
  cate_id?: number | string
  province_id?: number | string
  city_id?: number | string
  district_id?: number | string
  town_id?: number | string
  sort_type?: GoodsSort
  /** With `sort_type` "price": true for the cheapest first. */
  sort_price?: boolean
}

/** Some servers key the rows by goods id. */
export type GoodsListReply = Omit<PageList<GoodsRow>, 'list'> & {
  list: GoodsRow[] | Record<string, GoodsRow>
}

export interface GoodsPickerQuery extends PageQuery {
  cate_id?: number | string
  type?: ''
  /** A name, or the id of a goods. */
  goods_keyword?: string
}

export interface GoodsDetailQuery {
  goods_id: number | string
  addonsFields?: string[]
  pid?: number | string
  activity_id?: number | string
}

export interface GoodsCommentsQuery extends PageQuery {
  goods_id: number | string
  store_id?: number | string
  type?: CommentFilter
}

export interface CategoryGoodsQuery extends PageQuery {
  /** 0: every goods. */
  cate_id: number | string
  /** "all": with the goods of the categories below. */
  type?: 'all' | ''
  location_style?: number
  /** The place that the person has chosen. */
  longitude?: number
  latitude?: number
}

export const rowNumbers = [
  'id',
  'sales_num',
  'stock',
  'status',
  'goods_type',
  'is_attr',
  'is_collect',
  'is_show_sales',
  'num',
  'every_num',
] as const
