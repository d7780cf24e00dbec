import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface AllowanceInfo {
  user?: { nickname: string; avatar_url: string }
  user_id: number
  /** Of the allowance, not of the mall. */
  level_name: string
  /** Yesterday's. */
  last_commission?: Amount
  commission?: Amount
}

interface Allowance {
  product_time: number | string
  rewardUser?: { avatar_url?: string; nickname?: string; id: number }
  /** 1 settled, 0 not yet. */
  status: number
  commission?: Amount
}

type AllowanceQuery = PageQuery & { status: '' | 0 | 1; start: string; end: string }

export const allowanceApi = coreApi('allowance-reward/v1/commission', {
  summary: get<{}, AllowanceInfo>('get-user-data'),
  allowances: get<AllowanceQuery, PageList<Allowance>>('get-user-commission-list'),
})
