import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the list is narrowed to; an activity's own status counts differently. */
export const ActivityFilter = { running: 1, coming: 2, ended: 3 } as const
type ActivityFilter = (typeof ActivityFilter)[keyof typeof ActivityFilter]

/** Some servers say 0 for an activity that is still to come. */
export const EnvelopeStatus = { coming: 1, open: 2, ended: 3 } as const

export interface EnvelopeActivity {
  id: number
  name?: string
  /** The card's ground. */
  img?: string
  status: number
}

/** What an activity's packet held. */
export interface DrawnEnvelope {
  activity_name?: string
  redpack_money?: Amount
}

/** A red packet that was claimed, or the quota for later ones. */
interface ClaimedOffer {
  redpack_num?: Amount
}

/** Where a red packet came from: an activity, or a member's daily share, which uses up the quota. */
export const LogType = { activity: 1, daily: 2 } as const
type LogType = (typeof LogType)[keyof typeof LogType]

export interface EnvelopeLogRow {
  type: number
  redpack_money?: Amount
  /** Of the activity. */
  name?: string
  created_at: number | string
}

export const redEnvelopeApi = addonApi('invitation-bonus/v1', {
  texts: ['redpack_num'],
  getUserInfo: get<{}, { redpack?: Amount; redpack_quota?: Amount }>('invitation/get-user-data'),
  receiveRedpackPopup: post<{}, ClaimedOffer>('redpack/claim-redpack', { once: false }),
  receiveQuotaPopup: post<{}, ClaimedOffer>('redpack/claim-quota', { once: false }),
  toScanQrcode: post<{ activity_id: number }, unknown>('redpack/scan-qrcode'),
  getRedpackList: get<PageQuery & { status: ActivityFilter }, PageList<EnvelopeActivity>>('redpack/list'),
  receiveRedpack: post<{ activity_id: number }, DrawnEnvelope>('redpack/receive'),
  getActivityLog: get<PageQuery & { type: LogType }, PageList<EnvelopeLogRow>>('redpack/get-activity-log'),
})
