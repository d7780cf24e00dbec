import type { UserCouponRecord } from '@/utils/api/records/coupon'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const transferCouponApi = addonApi('transfer-coupon/v1/default', {
  numbers: ['use_time'],
  list: get<PageQuery, PageList<UserCouponRecord>>('list'),
  /** All of them, or none. */
  transfer: post<{ user_coupon_ids: number[]; receive_user_id: number }, null>('transfer', {
    showLoading: true,
  }),
})
