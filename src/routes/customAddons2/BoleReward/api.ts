import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const TeamType = { direct: 1, indirect: 2 } as const

/** The order counts as the talent's own; any other number as their team's. */
export const personal = 1

export interface BoleUserData {
  level_name?: string
  month_reward_money: string
  reward_money: string
  /** Still to be paid. */
  frozen_reward_money: string
}

/** What a member earns by a talent that they have found. */
interface BoleCapitalRow {
  id: number
  user_id: number
  user?: Member | null
  level_name?: string
  target_achievement?: string
  total_reward_money?: string
  reward_money?: string
  frozen_reward_money?: string
  settle_time: string
}

interface BoleCapitalLogRow {
  id: number
  start?: string
  end?: string
  /** 0: the target was missed. */
  is_complete: number
  total_achievement?: string
  personal_achievement?: string
  team_achievement?: string
  target_achievement?: string
  reward_money?: string
}

interface BoleCapitalOrderRow {
  order?: { order_no: string; pay_money: string; pay_time: number }
  /** 0: not settled. */
  status: number
  /** Who ordered. */
  user?: Member | null
  achievement?: string
  type: number
}

interface BoleTeamData {
  user_direct_total?: number
  user_indirect_total?: number
}

interface BoleTeamMemberRow extends Member {
  mobile?: string
  /** What they have contributed. */
  achievement?: string
}

type TeamQuery = PageQuery & { user_id: number; type: 1 | 2; keyword: string }

export const boleRewardApi = addonApi('bole-reward/v1/capital', {
  numbers: ['pay_time', 'user_direct_total', 'user_indirect_total'],
  getUserData: get<{}, BoleUserData>('get-user-data'),
  getCapitalList: get<PageQuery, PageList<BoleCapitalRow>>('get-capital-list'),
  getCapitalLog: get<PageQuery & { id: number }, PageList<BoleCapitalLogRow>>('get-capital-log'),
  getCapitalOrder: get<PageQuery & { id: number }, PageList<BoleCapitalOrderRow>>('get-capital-order'),
  getTeamData: get<{ user_id: number }, BoleTeamData>('get-team-data'),
  getTeamAchievement: get<TeamQuery, PageList<BoleTeamMemberRow>>('get-team-achievement'),
})
