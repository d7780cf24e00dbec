import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

interface Cycle {
  dividend_amount: string
}

export interface PrizePoolInfo {
  pool?: { name: string }
  current_cycle?: Cycle
  last_cycle?: Cycle
  /** What the member has received altogether. */
  user_amount: string
  /** The levels that take part. */
  user_level?: { name: string }[]
}

export interface GrantRow {
  title: string
  pool?: { name: string }
  cycle?: { period_no: number; member_count?: number }
  grant_amount?: string
  created_at: number
}

export const superMemberPrizePoolApi = addonApi('super-member-prize-pool/v1/prize-pool', {
  numbers: ['period_no'],
  getUserInfo: get<{}, PrizePoolInfo>('my-pool'),
  getListData: get<PageQuery, PageList<GrantRow>>('my-grants'),
})
