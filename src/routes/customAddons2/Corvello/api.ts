import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface CorvelloUserInfo {
  /** What the mall calls its green points. */
  green_score_custom_name: string
  green_score: Amount
  /** Consumer coupons. */
  voucher: Amount
  /** They can't be withdrawn when this is 0 or empty. */
  can_withdraw?: number | boolean | ''
}

interface CorvelloLogRow {
  id: number
  title: string
  change_type: string
  amount: Amount
  /** Of green points. */
  settle_status_text?: string
  order_no?: string
  time: string
}

interface AcceleratePoolInfo {
  store: { store_name: string; logo_img?: string; user_id: number }
  /** In yuan. */
  total_turnover: Amount
  day_turnover: Amount
  /** The coupons that the turnover has been converted into. */
  total_trans_voucher: Amount
  day_weight: Amount
  cycle_text: string
  rule_text?: string
}

interface AcceleratePoolRow {
  id: number
  text: string
  trans_voucher: Amount
  weight: Amount
  settle_time: number
}

export const ScoreState = { waiting: 1, settled: 2, converted: 3 } as const
export type ScoreState = (typeof ScoreState)[keyof typeof ScoreState]

export const corvelloApi = coreApi('income-manager/v1/user', {
  numbers: ['settle_time'],
  account: get<{}, CorvelloUserInfo>('user-info'),
  greenPoints: get<PageQuery & { type: ScoreState }, PageList<CorvelloLogRow>>('green-score-list'),
  coupons: get<PageQuery, PageList<CorvelloLogRow>>('voucher-list'),
  pool: get<{}, AcceleratePoolInfo>('accelerate-pool'),
  poolLog: get<PageQuery, PageList<AcceleratePoolRow>>('accelerate-pool-list'),
})
