import { postCalls, type PostActions } from '@/modules/posts/postCalls'
import type { VideoRow } from '@/modules/posts/records'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { turnRound } from '@/utils/server/sendOnce'
import type { Amount } from '@/utils/values/money'
import { listed } from '@/utils/server/failure'

/** What a member has earned by videos. */
export interface VideoIncome {
  user_info: { nickname?: string; user_id: number; avatar_url?: string }
  /** What the amounts below are called, by their fields. */
  income: Record<string, string>
  settled?: Amount
  unsettled?: Amount
  watched?: Amount
}

export const IncomeType = { orders: 'order', watching: 'watch' } as const

export interface VideoReward {
  id: number
  /** Who has ordered. */
  nickname?: string
  user_id?: number
  avatar_url?: string
  order_no?: string
  order_money?: Amount
  /** The task that was fulfilled. */
  task_name?: string
  reward: Amount
  created_at: string
}

interface VideoDraft {
  title: string
  video_url: string
  thumb_url: string
  goods_id?: number
}

export const shortVideoApi = coreApi('short-video/v1/default', {
  numbers: ['video_long', 'video_wide'],
  singles: ['goods', 'source'],
  ...postCalls,
  /** The video of the `id` comes first. */
  list: get<PageQuery & { id?: number }, PageList<VideoRow>>('list'),
  rules: get<{}, { content?: string }>('rules'),
  save: post<VideoDraft, null>('save', { showLoading: true }),
  income: getRecord<{}, VideoIncome>('income'),
  rewards: get<PageQuery & { type: (typeof IncomeType)[keyof typeof IncomeType] }, PageList<VideoReward>>(
    'income-list',
  ),
})

export const shortVideoActions: PostActions = {
  ...shortVideoApi,
  setLike: turnRound(
    (id) => shortVideoApi.like({ id }),
    async (id) => {
      const list = await listed(shortVideoApi.list({ id, page: 1, limit: 1 }))
      return list.find((video) => video.id === id)?.is_likes === 1
    },
  ),
}
