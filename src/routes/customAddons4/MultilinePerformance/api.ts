import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface MonthFigures {
  current_month_performance?: string
  last_month_performance?: string
}

interface PerformanceUser extends Member, MonthFigures {
  /** Names by their ids. */
  level_list?: Record<string, string>
}

interface Referral extends MonthFigures {
  user_id: number
  avatar_url?: string
  nick_name?: string
  mobile?: string
  register_time?: string
}

type ReferralQuery = PageQuery & { level_id?: number | string; keyword?: string }

export const multilinePerformanceApi = coreApi('multiline-performance/v1/performance', {
  userData: get<{}, PerformanceUser>('user-data'),
  referrals: get<ReferralQuery, PageList<Referral>>('referrals-list'),
})
