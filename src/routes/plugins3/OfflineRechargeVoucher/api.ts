import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export const ReviewStatus = { waiting: 0, accepted: 1, refused: 2 } as const

/** A payment made outside the app, with the picture that proves it. */
export interface OfflineRechargeVoucherRow {
  id: number
  created_at: string
  withdraw_status: number
  payment_evidence: string
  remark?: string
}

export const offlineRechargeApi = addonApi('offline-recharge-voucher/v1/default', {
  list: get<PageQuery, PageList<OfflineRechargeVoucherRow>>('list'),
  submit: post<{ money: string; payment_evidence: string }, null>('submit'),
})
