import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a shareholder's month has brought, and what of it was paid. */
export interface BossAchievementMonth {
  id: number
  month: string
  /** What had to be reached. */
  standard_money: Amount
  achievement: Amount
  /** How many were paid. */
  settlement_num: number
  settlement_money: Amount
  bonus: Amount
  /** 0: not settled. */
  is_settlement: number
}

export interface BossAchievement {
  user_id: number
  nickname: string
  avatar_url?: string
  level_name?: string
  commission: Amount
  achievement: Amount
  standard_money: Amount
  list: Pick<PageList<BossAchievementMonth>, 'list'>
  count: number
  page_size: number
  page: number
}

export const bossAchievementApi = coreApi('boss-achievement/v1/default', {
  index: get<PageQuery, BossAchievement>('index', { showLoading: true }),
})
