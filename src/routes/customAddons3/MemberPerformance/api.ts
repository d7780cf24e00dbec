import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const SettlementStatus = { unsettled: 0, settled: 1 } as const
type SettlementStatus = (typeof SettlementStatus)[keyof typeof SettlementStatus]

export interface PerformanceRewards {
  total_settle_money?: string
  /** Not settled yet. */
  frozen_settle_money?: string
  settle_money?: string
  /** How often rewards are settled, in words. */
  settle_time?: string
}

export interface PerformanceAward {
  grant_id: number
  settlement_time: number
  is_settlement: number
  achievement_sum?: string
  personal_achievement?: string
  team_achievement?: string
  /** In per cent. */
  award_proportion?: number
  award_money?: string
  detach_award?: string
}

export interface Contributor {
  user?: { id: number; nickname: string; level_name: string; mobile: string }
  avatar_url?: string
  /** 1: has left the team, which is rewarded. */
  is_detach?: number
  achievement_sum?: string
}

export const memberPerformanceApi = addonApi('member-performance/v1/achievement', {
  numbers: ['award_proportion', 'settlement_time'],
  singles: ['user'],
  getUserData: get<{}, PerformanceRewards>('get-user-data'),
  getAwardLog: get<PageQuery & { is_settlement?: SettlementStatus }, PageList<PerformanceAward>>(
    'get-award-log',
  ),
  getChildAwardLog: get<PageQuery & { grant_id: number; keyword: string }, PageList<Contributor>>(
    'get-child-award-log',
  ),
})
