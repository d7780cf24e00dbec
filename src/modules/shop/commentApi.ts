import type { CommentFilter, GoodsComments } from '@/utils/api/records/goods'
import type { PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface ShopCommentsQuery extends PageQuery {
  /** One of the two. */
  store_id?: number | string
  mch_id?: number | string
  type: CommentFilter
}

export const shopCommentApi = coreApi('v1/goods/goods', {
  numbers: ['good_rate'],
  /** What buyers say of all that a shop sells. */
  list: get<ShopCommentsQuery, GoodsComments>('shop-comments-list'),
})
