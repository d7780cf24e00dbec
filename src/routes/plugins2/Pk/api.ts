import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a contest counts; anything else is money spent. */
export const countsNewUsers = 1

interface PkPerson {
  avatar_url?: string
  nickname?: string
  mobile?: string
}

export interface PkDetail {
  /** 0 or less: not ranked. */
  rank: { num: number }
  share_user: PkPerson
  activity: { name: string; performance_type: number }
  number: { new_user_num: number; order_money_num: Amount }
}

export interface PkCustomer {
  user?: PkPerson
  /** When they were invited. */
  created_at: number | string
  money?: Amount
}

export const pkApi = addonApi('pk/v1/pk', {
  texts: ['order_money_num'],
  detail: get<{ id: number | string }, PkDetail>('detailed', { showLoading: true }),
  customers: get<PageQuery & { id: number | string }, PageList<PkCustomer>>('detailed-list'),
})
