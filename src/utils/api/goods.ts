import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { FavouriteGoods, GoodsCategory, GoodsRow } from './records/goods'
import type { PageList, PageQuery } from './records/page'

/** The goods calls that have no entry in the endpoint table. */
export const goodsApi = coreApi('v1/goods/goods', {
  /** The categories below one, each with its own in `child`; the whole tree without a category. */
  categoryTree: get<{ cate_id: number | '' }, GoodsCategory[]>('get-cate-list'),
  favourites: get<PageQuery, PageList<FavouriteGoods>>('collect-list'),
  /** "Guess what you like"; `type` says which page asks. */
  recommended: get<PageQuery & { type?: string | number }, PageList<GoodsRow>>('recommend-list'),
  /** Notes that a goods was opened from somebody's share. */
  setInviter: post<{ pid: number | string; goods_id: number | string }, null>('set-goods-inviter-log'),
})
