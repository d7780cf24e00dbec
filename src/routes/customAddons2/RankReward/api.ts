import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Where an order stands; all of them are asked for with an empty text. */
export const RankRewardOrderStatus = { all: '', waiting: 0, inSequence: 1, left: 2 } as const
export type RankRewardOrderStatus = (typeof RankRewardOrderStatus)[keyof typeof RankRewardOrderStatus]

interface RankRewardSummary {
  commission: Amount
  score: Amount
}

interface RankRewardOrder {
  id: number
  /** Whose group the order belongs to. */
  teamUser?: { avatar_url?: string; nickname?: string } | null
  level_name: string
  status_text: string
  order?: { order_no: string } | null
  total_reward_money: Amount
  settle_reward_money: Amount
  frozen_reward_money: Amount
  reward_type_text: string
}

export const rankRewardApi = coreApi('rank-reward/v1/user', {
  texts: ['score'],
  summary: get<{}, RankRewardSummary>('get-user-data'),
  orders: get<PageQuery & { status: RankRewardOrderStatus }, PageList<RankRewardOrder>>('get-rank-order'),
})
