import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export interface NewComment {
  order_detail_id: number
  goods_id: number
  /** Stars, 1 to 5. */
  score: number
  content: string
  pic_url: string[]
}

export const commentApi = coreApi('v1/order/comment', {
  /** One comment for each goods of an order, all at once. */
  publish: post<{ order_id: number; comments: NewComment[] }, null>('publish'),
})
