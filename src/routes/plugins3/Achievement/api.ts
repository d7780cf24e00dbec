import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the list is narrowed to. */
export const AchievementFilter = { all: 0, settled: 1, unsettled: 2 } as const
type AchievementFilter = (typeof AchievementFilter)[keyof typeof AchievementFilter]

type Flag = number | boolean | string | null

/** How the mall calls the lines of a reward, and which of them it hides. */
export interface AchievementSetting {
  /** Of the page. */
  title?: string
  my_achievement?: string
  my_achievement_hidden?: Flag
  my_achievement_unit_hidden?: Flag
  award_ratio?: string
  award_ratio_hidden?: Flag
  my_income?: string
  my_income_hidden?: Flag
  channel_total_achievement?: string
  channel_total_hidden?: Flag
  channel_total_unit_hidden?: Flag
}

export interface AchievementSummary {
  nickname: string
  avatar_url?: string
  user_id: number
  settlement_cycle?: string
  not_settlement_income?: Amount
  settlemented_income?: Amount
  all_income?: Amount
  /** With 1 here and 0 below, both markets of a reward are shown. */
  is_equal?: number | string
  hide_market_display?: number
  frontend_setting?: AchievementSetting | null
  title?: string
}

/** What a promoter gets for the performance of a period. */
export interface AchievementReward {
  id: number
  personal_achievement?: Amount
  /** In per cent. */
  award_proportion?: Amount
  award_money?: Amount
  achievement_sum?: Amount
  equal_money?: Amount
  accumulated_performance?: Amount
  big_market_achievement?: Amount
  small_market_achievement?: Amount
  created_at: number
  is_settlement: number
}

export interface AchievementRewards extends PageList<AchievementReward> {
  is_accumulated_performance?: boolean | number
}

export type AchievementQuery = PageQuery & { type: AchievementFilter }

export const achievementApi = coreApi('v1/promotion/achievement', {
  infoList: get<{}, AchievementSummary>('info-list', { asSent: ['is_equal'] }),
  rewardList: get<AchievementQuery, AchievementRewards>('reward-list', {
    showLoading: true,
  }),
})

export const achievementBApi = coreApi('v1/promotion/achievement-b', {
  infoList: get<{}, AchievementSummary>('info-list', { asSent: ['is_equal'] }),
  rewardList: get<AchievementQuery, AchievementRewards>('reward-list', {
    showLoading: true,
  }),
})
