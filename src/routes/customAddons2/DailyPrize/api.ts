import type { SignedMonth } from '@/modules/signIn/signedDays'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface DailyPrizeAccount {
  total_sign_day: number
  /** What has been released so far, and what has still to be. */
  total_unfrozen_amount: Amount
  frozen_amount: Amount
  /** HTML. */
  rule: string
}

interface DailyPrizeSignIn {
  id: number
  text: string
  change_money?: Amount
  time: string
}

export interface FlowRecordRow extends DailyPrizeSignIn {
  change_type: 'add' | 'sub'
  /** The order that the amount comes from. */
  commission?: { goods_name: string; num: number; order_no: string } | null
}

export const dailyPrizeApi = coreApi('daily-prize/v1/default', {
  account: get<{}, DailyPrizeAccount>('index'),
  month: get<{ month: string }, SignedMonth>('sign-in-index', { showLoading: true }),
  signIn: get<{}, { change_money?: Amount } | null>('sign-in', { once: true }),
  signIns: get<PageQuery, PageList<DailyPrizeSignIn>>('sign-in-list', { showLoading: true }),
  released: get<PageQuery, PageList<FlowRecordRow>>('change-list'),
  frozen: get<PageQuery, PageList<FlowRecordRow>>('commission-list'),
})
