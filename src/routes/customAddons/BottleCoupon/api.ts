import type { CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface Activity {
  id: number
  pic_url?: string
  /** The fewest and the most coupons that can be put in at once. */
  min?: number
  max?: number
  start_time: number
  end_time: number
  /** The quota that one coupon brings. */
  quota_ratio: Amount
}

interface JoinRecord {
  id: number
  /** The coupons that were put in. */
  num?: Amount
  /** 1: its quota has been issued. */
  status?: number
  /** When that is expected. */
  grant_time: number
  activity_start_time: string
  activity_end_time: string
  start_time: string
  end_time: string
}

interface JoinRecords extends PageList<JoinRecord> {
  count_data?: { total_count?: number; not_count?: number; over_count?: number }
}

export const bottleCapitalApi = coreApi('bottle-coupon/v1/capital', {
  texts: ['score'],
  asSent: ['dialog_type'],
  info: getRecord<{}, CurrencyAccountInfo>('get-capital-data', { showLoading: true }),
})

export const bottleActivityApi = coreApi('bottle-coupon/v1/activity', {
  numbers: ['grant_time', 'max', 'min'],
  texts: ['num'],
  list: get<PageQuery, PageList<Activity>>('get-activity-list', { numbers: ['end_time', 'start_time'] }),
  join: post<{ id: number; num: number }, null>('join'),
  records: get<PageQuery & { status: number | '' }, JoinRecords>('get-join-info', { showLoading: true }),
})

/** What the member holds, and how the mall calls it. */
export async function loadCapital() {
  const { config, userWallet } = await bottleCapitalApi.info()
  const { is_enable, coupon_name = '', coin_name = '', quota_name = '' } = config ?? {}
  return { is_enable, coupon_name, coin_name, quota_name, wallet: userWallet ?? {} }
}
export type BottleCapital = Partial<Awaited<ReturnType<typeof loadCapital>>>
