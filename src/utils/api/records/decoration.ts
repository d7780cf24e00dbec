import type { Amount } from '@/utils/values/money'
import type { GoodsRow } from './goods'
import type { PageList } from './page'

/** A decorated page; one that was never decorated has no `content`. */
export interface DiyPage {
  id?: number
  /** JSON text of the blocks in their order. */
  content?: string
}

/** An order that others are told of. */
export interface BroadcastOrder {
  username?: string
  avatar?: string
  mobile?: string
  goods_name?: string
  /** Seconds since it was placed. */
  time: number
}

/** A goods that one earns by sharing it. */
export interface FissionGoods {
  goods_id: number
  activity_price: Amount
  /** How often the person may still take part. */
  activity_num: number
  goods: { id?: number; goods_name: string; subtitle?: string; cover_pic: string }
}

/** How a mall offers such goods. */
export interface FissionConfig {
  /** 1: cards say how often one may still take part. */
  is_show_num?: number
  /** HTML. */
  activity_rule?: string
  /** What a shared goods says, where that isn't its name and picture. */
  share_title?: string
  share_desc?: string
  h5_url?: string
}

/** A goods whose buyers stand in a queue for rewards. */
export interface RankingGoods {
  goods_id: number
  /** Of the activity. */
  title: string
  subtitle?: string
  img?: string
  cover_pic: string
  join_number?: number
  activity_price: Amount
}

/** A goods of a physical store. */
export interface StoreGoodsRow extends GoodsRow {
  store_id: number
  /** 1: shown in the store's own goods detail. */
  show_type?: number
}

/** What a block's live data is, by the `identify` of its query. */
export interface LiveReplies {
  /** By goods id; goods that are no longer sold are missing. */
  goods: Record<string, GoodsRow>
  /** The goods of flash sales, in one or two wrappings. */
  seckill: unknown
  'super-fission': { list?: FissionGoods[] } | null
  /** A list for each query. */
  order_broadcast: BroadcastOrder[][] | null
  store_cate_recommend: PageList<StoreGoodsRow> & { count?: number; limit?: number }
}

/** One query for the live data of what a block was set up with. */
export interface LiveQuery<Kind extends keyof LiveReplies = keyof LiveReplies> {
  site?: number
  component: string
  identify: Kind
  /** JSON text of a list of ids, or ids joined by commas. */
  id?: string
  activity_id?: string
  limit?: number | string
  page?: number
  keyword?: string
  longitude?: number | string
  latitude?: number | string
  params?: Record<string, unknown>
}

/** An order of which a part went to a good cause. */
export interface WelfareOrder {
  order_no?: string
  user?: { avatar_url?: string; nickname?: string; mobile?: string }
  goods?: { pic_url: string; goods_name: string }[]
  time_date: string
  /** What it raised. */
  total_finance: Amount
}

/** Money that came into the fund or was given away. */
export interface WelfareMovement {
  desc: string
  time_date?: string
  change_type: string
  total_finance?: Amount
}

export interface WelfareQuery {
  type: 'order' | 'price'
  /** 1: orders that count already; 0: those that wait. */
  status: 0 | 1
  limit: number
}

export interface WelfareFund {
  /** As was asked. */
  list?: (WelfareOrder | WelfareMovement)[]
  topData?: { total_finance?: Amount; finance?: Amount }
}

/** An order as a lucky draw counts it. */
export interface DrawOrder {
  avatar_url?: string
  nickname?: string
  order_no?: string
  /** Pieces. */
  user_total_num?: number
  created_date?: string
}

/** How far a lucky draw has come. */
export interface DrawProgress {
  /** Pieces to be sold. */
  sales_num?: number
  /** People who have reached the target. */
  join_num?: number
  /** Orders that count already, with their pieces. */
  finnish_list?: DrawOrder[]
  finnish_num?: number
  /** Orders that don't yet. */
  wait_list?: DrawOrder[]
  wait_num?: number
}
