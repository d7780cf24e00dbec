import type { PayoutRequest, PayoutSetting } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { kelmontStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { Narrowed } from '../listFilters'

/** What an order has earned the person; less than 0 takes it back. */
export interface CommissionOrder {
  id: number
  contributor_nickname?: string
  contributor_id: number
  change_num: number
  course_name: string
  goods_name: string
  contributor_money: Amount
  order_no: string
}

export const WithdrawalStatus = { pending: 0, paid: 1, rejected: 2 } as const

export interface KelmontWithdrawal {
  id: number
  /** What was asked for, the fee, and what was paid. */
  num: Amount
  poundage_num: Amount
  actual_num: Amount
  /** `WithdrawalStatus` */
  status: number
  status_text: string
  created_at_text: string
  type_text: string
  /** The reviewer's. */
  remark?: string
}

export const kelmontIncomeApi = kelmontStaff.api('kelmont/v2/finance', {
  numbers: ['change_num'],
  texts: ['num', 'type'],
  commissions: get<Narrowed & PageQuery, PageList<CommissionOrder>>('commission-list'),
  withdrawals: get<Pick<Narrowed, 'start' | 'end'> & PageQuery, PageList<KelmontWithdrawal>>('withdraw-list'),
  setting: get<{}, PayoutSetting>('withdraw-setting'),
  withdraw: post<PayoutRequest, null>('withdraw', { showLoading: true }),
})
