import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export type Reward =
  { type: 'balance' | 'score'; data?: Amount } | { type: 'coupon'; data?: { name: string; num: number }[] }

export interface RewardTier {
  /** New users to recommend. */
  arrive_num?: number
  data?: Reward[]
}

export interface RecommendActivity {
  id: number
  /** 1 has a card of its own. */
  type: number
  name: string
  open_time: string
  recommen_reward?: RewardTier[]
}

export interface RecommendDetail {
  detail: {
    type_name: string
    open_time: string
    recommen_reward?: RewardTier[]
    /** 2: who was recommended is rewarded as well. */
    be_status: number
    be_recommen_reward?: { data?: Reward[] }[]
  }
  qrcode_url: string
}

export interface RecommendRank {
  rank: number
  nickname: string
  avatar_url: string
  /** New users recommended. */
  num?: number
}

export const recommenApi = addonApi('recommen/v1/default', {
  ranking: get<PageQuery, PageList<RecommendRank>>('rank'),
  activities: get<PageQuery, PageList<RecommendActivity>>('list'),
  activity: getRecord<{ id: number | string }, RecommendDetail>('detail', { showLoading: true }),
})
