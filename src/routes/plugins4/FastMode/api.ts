import type { AccountTile, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** The type of the tab with the rewards for direct referrals; all others list commissions. */
export const referralRewards = 0

interface FastModeCentre extends Member {
  level_name?: string
  /** How many days the member goes on earning. */
  expired_day: number
  settlement_time: string
  accountList?: AccountTile[]
  tabs?: { name: string; type: number }[]
}

interface FastModeRewardRow {
  user_num: number
  /** In percent. */
  award_proportion: Amount
  award_money: Amount
  settlement_time: string
}

interface FastModeCommissionRow {
  change_num: Amount
  created_at: string
  desc: string
}

export const fastModeApi = coreApi('fast-mode/v1/default', {
  centre: get<{}, FastModeCentre>('index'),
  rewards: get<PageQuery, PageList<FastModeRewardRow>>('reward-list'),
  commissions: get<PageQuery & { type: number }, PageList<FastModeCommissionRow>>('commission-list'),
})
