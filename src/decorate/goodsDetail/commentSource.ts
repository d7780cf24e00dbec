import { mallApi } from '@/utils/api'
import type { GoodsComments, GoodsCommentsQuery } from '@/utils/api/records/goods'

/** Who keeps what buyers say of a goods, and the page that shows it all. */
export interface CommentSource {
  list(query: GoodsCommentsQuery): Promise<GoodsComments>
  page: string
}

export const mallComments: CommentSource = {
  list: mallApi.goods.commentsList,
  page: '/plugins/pages/goods/comment',
}
