import type { SignedMonth } from '@/modules/signIn/signedDays'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const RewardStatus = { all: '', waiting: '3', queued: '0', arriving: '2', arrived: '1' } as const
type RewardStatus = (typeof RewardStatus)[keyof typeof RewardStatus]

/** All in points. */
interface RewardTotals {
  total_price: Amount
  /** Still to come. */
  price: Amount
  score: Amount
}

interface RewardedOrder {
  id: number
  /** Missing until it is settled. */
  total_score?: Amount
  /** Still to come. */
  score?: Amount
  status_text: string
  order_no: string
  order_time: string
  reward_type_text: string
}

/** What has released points: a sign-in, or an order that speeds the release up. */
export const GainType = { signIn: 1, order: 2 } as const

interface RewardGain {
  id: number
  type: number
  price: Amount
  /** Whose order it was. */
  order_user_id?: number
  order_no?: string
  sign_time: number | string
}

interface RewardSignIn {
  id: number
  desc: string
  sign_time: number | string
}

export const consumptionRewardsApi = coreApi('consume-reward/v1', {
  texts: ['score'],
  totals: get<{}, RewardTotals>('consume-reward/get-user-data', { showLoading: true }),
  orders: get<PageQuery & { status: RewardStatus }, PageList<RewardedOrder>>(
    'consume-reward/get-reward-order',
    { showLoading: true, texts: ['status'] },
  ),
  gains: get<
    PageQuery & { id: number | string },
    PageList<RewardGain> & { score: Amount; settle_score: Amount }
  >('consume-reward/get-reward-order-detail', { showLoading: true }),
  signIns: {
    summary: get<{}, { sign_days: number }>('sign-in/index'),
    month: get<{ month: string }, SignedMonth>('sign-in/month', { showLoading: true }),
    signIn: post('sign-in/sign'),
    records: get<PageQuery, PageList<RewardSignIn>>('sign-in/list'),
  },
})
