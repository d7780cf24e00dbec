import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const SettlementStatus = { settled: 1, pending: 2 } as const
type SettlementStatus = (typeof SettlementStatus)[keyof typeof SettlementStatus]

export interface Credit {
  contribution?: Amount
  /** What the points were worth when they came in. */
  contribution_value?: Amount
  /** What of them can still be converted. */
  transferable_amount?: Amount
  order_no?: string
  created_at_fmt?: string
}

export interface CreditList extends PageList<Credit> {
  /** The points that can be converted, and what they are worth. */
  contribution?: Amount
  contribution_value?: Amount
  /** What the mall calls the points. */
  asset_name?: string
  /** Asked before a conversion. */
  transition_tips?: string
}

export const expense = 1

export interface Conversion {
  amount?: Amount
  conversion_type?: number
  conversion_type_text?: string
  /** What it has brought, in the server's words; else as two amounts. */
  arrival_info?: string
  income_amount?: Amount
  points_amount?: Amount
  contribution_value?: Amount
  conversion_no?: string
  created_at_fmt?: string
}

export const rewardAllocateApi = coreApi('reward-allocate/v1/contribution', {
  credits: get<PageQuery & { settlement_status: SettlementStatus }, CreditList>('index'),
  convert: post<{ amount: number }, null>('convert', { showLoading: true }),
  conversions: get<PageQuery, PageList<Conversion>>('conversion-list'),
})
