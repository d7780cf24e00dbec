import type { PayoutRequest, PayoutWay, TransferResult } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface PointsSummary {
  /** What the mall calls these points. */
  custom_name?: string
  statistics?: {
    unsettled_amount?: Amount
    settled_amount?: Amount
    /** What can be withdrawn. */
    amount?: Amount
    total_withdraw_amount?: Amount
    total_actual_withdraw_amount?: Amount
  }
}

interface PointsReward {
  id: number
  /** What it was given for. */
  desc: string
  amount: Amount
  order_no?: string
  created_at: string
}

interface PointsPayoutSetting {
  user_info?: { amount?: Amount }
  setting?: Partial<PointsPayoutTerms>
}

export interface PointsPayoutTerms {
  custom_name: string
  withdraw_min_number: Amount
  /** The points that make 1 yuan. */
  transform_rate: Amount
  /** In percent; what goes into the balance has a fee of its own. */
  service_fee_rate: Amount
  balance_fee_rate: Amount
  balance_cash_type: PayoutWay[]
}

interface PointsWithdrawal {
  id: number
  /** In points. */
  num?: Amount
  status: number
  status_text: string
  type?: string
  transfer_result?: TransferResult
  /** In yuan, and in percent. */
  poundage_num?: Amount
  poundage_ratio?: Amount
  /** In yuan. */
  actual_num?: Amount
  created_at: string
  reject_content?: string
}

export const lorvaneApi = coreApi('lorvane/v1/user', {
  texts: ['num', 'type'],
  summary: get<{}, PointsSummary>('index'),
  rewards: get<PageQuery & { status: 0 | 1 }, PageList<PointsReward>>('reward-list', { showLoading: true }),
  payoutSetting: get<{}, PointsPayoutSetting | null>('withdraw-setting'),
  withdraw: post<PayoutRequest, null>('withdraw'),
  withdrawals: get<PageQuery & { status: '' | number }, PageList<PointsWithdrawal>>('withdraw-list'),
})
