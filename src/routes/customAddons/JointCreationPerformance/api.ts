import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface JointPerformance {
  user?: { nickname: string; id: number }
  /** When it is settled, in words. */
  desc?: string
  /** 0: members see the performance of the second generation. */
  is_hidden?: number
  frozen_achievement?: Amount
  settle_achievement?: Amount
  total_achievement?: Amount
}

interface PerformancePeriod {
  id: number
  cid: number
  static_time: number
  /** 0: not settled yet. */
  status: number
  self_achievement?: Amount
  first_achievement?: Amount
  second_achievement?: Amount
}

/** Whose performance the page behind a period's figure lists. */
export const Generation = { indirect: 2, second: 3 } as const

interface PerformingMember {
  id: number
  avatar_url: string
  user_id: number
  user?: { nickname?: string; level_text?: string }
  achievement?: Amount
}

type MemberQuery = PageQuery & { id: number | string; cid: number | string; type: number; size: number }

export const jointPerformanceApi = coreApi('invent-achievement/v1/achievement', {
  numbers: ['static_time'],
  summary: get<{}, JointPerformance>('get-user-data'),
  periods: get<PageQuery & { status: '' | 0 | 1 }, PageList<PerformancePeriod>>('get-user-achievement'),
  members: get<
    MemberQuery,
    PageList<PerformingMember> & { total_achievement?: Amount; status_text?: string }
  >('get-user-achievement-detail'),
})
