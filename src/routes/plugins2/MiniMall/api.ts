import type { RegionChoice } from '@/components/region/regions'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PosterReply } from '@/utils/api/records/poster'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** What a tab of the market shows. */
export const ListKind = {
  /** Shared goods, and some that are only shown. */
  shared: 999,
  /** Filling in a form for them is rewarded. */
  form: 1,
  followed: 2,
  shopping: 3,
} as const
export type ListKind = (typeof ListKind)[keyof typeof ListKind]

export interface Following {
  /** 1: the caller follows the goods. */
  is_collect: number
  collect_num: number
}

/** A member's goods in a list. */
export interface MiniMallGoodsRecord {
  id: number
  goods_no: string
  goods_name: string
  cover_pic: string
  price: string
  /** 1: the caller follows it. Not every list says so. */
  is_collect?: number
  collect_num: number
  /** 1: ordinary; else a virtual goods that carries a blessing. */
  goods_type: number
  /** 1: shared; else not for sale. */
  is_sale: number
  province?: string
  city?: string
  is_on_sale: number
  stock: number
  updated_at: string
}

export interface MiniMallSellerRecord {
  id: number
  avatar_url: string
  nickname: string
  address: string
}

/** A member's goods on its own page. */
export interface MiniMallGoods extends GoodsRecord, Following {
  is_collect: number
  goods_no: string
  /** Where the market lists it: shared, with a form, or for shopping. */
  status: number
  is_sale: number
  province?: string
  city?: string
  /** Unless they have left the mall. */
  seller?: MiniMallSellerRecord
}

/** What a member says of their goods. */
export interface GoodsRelease {
  /** 0: a new one. */
  id: number
  goods_name: string
  /** `ListKind`: shared or for shopping. */
  status: number
  is_sale: number
  goods_type: number
  price: string
  stock: string
  pictures: string[]
  detail: string
  region: RegionChoice | null
}

interface MarketQuery extends PageQuery {
  status: ListKind
  keyword?: string
  /** What is there comes first. */
  city?: string
}

export const miniMallApi = coreApi('mini-mall/v1/goods', {
  list: get<MarketQuery, PageList<MiniMallGoodsRecord>>('list'),
  follow: post<{ goods_id: number; is_collect: 0 | 1 }, Following | null>('follow', { once: false }),
  detail: get<{ goods_id: number }, MiniMallGoods>('detail'),
  poster: getRecord<{ goods_id: number }, PosterReply>('poster'),
  seller: get<{ user_id: number }, MiniMallSellerRecord>('seller'),
  sellerGoods: get<PageQuery & { user_id: number; keyword?: string }, PageList<MiniMallGoodsRecord>>(
    'seller-goods',
  ),
  /** The caller's own. */
  own: get<PageQuery & { is_on_sale?: 0 | 1 }, PageList<MiniMallGoodsRecord>>('own'),
  putOnSale: post<{ goods_id: number; is_on_sale: 0 | 1 }, MiniMallGoodsRecord | null>('on-sale', {
    once: false,
  }),
  released: getRecord<{ goods_id: number }, GoodsRelease>('released', { texts: ['stock'] }),
  /** What isn't sent stays as it is. */
  release: post<Partial<GoodsRelease> & { id: number }, null>('release'),
})
