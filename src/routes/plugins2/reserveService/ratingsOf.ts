import { readRating, readStaffRating } from '@/modules/booking/ratings'
import type { CommentFilter } from '@/utils/api/records/goods'
import type { PageQuery } from '@/utils/api/records/page'
import type { ApiReply } from '@/utils/server/contract'
import { accepted, orSay, Refusal } from '@/utils/server/failure'
import { backEnd, reserveApi, type bookingQuery } from './api'

export const ScoreType = { provider: 1, service: 2 } as const

/** What the page of all ratings is opened with. */
export type Rated = { scoreType: number } & Partial<
  Pick<typeof bookingQuery, 'pageType' | 'goods_id' | 'store_id' | 'technicianId' | 'technicianUserId'>
>

const refusal = (msg: string) => new Refusal({ code: 1, msg, data: null })

async function pageOf<Page>(call: Promise<ApiReply<Page>>) {
  const found = await accepted(orSay(call, '获取评价列表失败'))
  if (!found) throw refusal('返回数据格式错误')
  return found
}

/** What people say of somebody who serves, or of a service. */
export async function ratingsOf(rated: Rated, page: PageQuery & { type?: CommentFilter }) {
  const { scoreType, pageType = 0, goods_id = 0, store_id = 0, technicianId, technicianUserId } = rated
  if (scoreType === ScoreType.provider && (technicianId || technicianUserId)) {
    const who = technicianId ? { tech_id: technicianId } : { user_id: technicianUserId }
    const { technicianCommentList } = backEnd(pageType)
    const { list, ...counts } = await pageOf(technicianCommentList.reply({ ...page, store_id, ...who }))
    return { ...counts, list: (list ?? []).map(pageType === 1 ? readStaffRating : readRating) }
  }
  if (scoreType === ScoreType.service) {
    const { list, ...counts } = await pageOf(reserveApi.goodsComments.reply({ ...page, store_id, goods_id }))
    return { ...counts, list: (list ?? []).map(readRating) }
  }
  throw refusal('请求地址错误')
}
