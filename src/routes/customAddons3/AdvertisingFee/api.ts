import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export interface FeeReminder {
  /** Times a day. */
  reminder_times?: number
  is_reminder?: boolean | string
  reminder_text?: string
}

/** How far the review of an upload has come. */
export const AuditStatus = { reviewing: 0, passed: 1, refused: 2 } as const
export type AuditStatus = (typeof AuditStatus)[keyof typeof AuditStatus]

export interface AdvertiserInfo {
  /** People whom the member has recommended. */
  invite_num?: number
  /** What is left for today of `upload_times`. */
  can_upload_times?: number
  upload_times?: number
  total_award?: string
}

export interface UploadRecord {
  id?: number
  status: number
  confirm_text: string
  /** What the upload is due, and what has been paid of it. */
  total_award: string
  real_award: string
  /** The points that it took. */
  score: number
  invite_num: number
  created_date: string
}

export interface AdvertisementForm {
  content: string
  pic_url: string[]
  /** The refused upload that is sent again; empty for a new one. */
  log_id: number | ''
}

export const advertisingFeeApi = addonApi('advertising-fee/v1', {
  userCentre: get<{}, FeeReminder>('user/center', {
    numbers: ['reminder_times'],
    texts: ['reminder_text'],
    // Only `true` reminds, 1 doesn't.
    asSent: 'others',
  }),
  getUserData: get<{}, { info?: AdvertiserInfo } | null>('user/user-data', { showLoading: true }),
  getFriendList: get<PageQuery & { type?: AuditStatus }, PageList<UploadRecord> & { score_name?: string }>(
    'audit/get-log',
  ),
  getAuditLogDetail: getRecord<
    { log_id: number },
    Partial<Pick<AdvertisementForm, 'content' | 'pic_url'>> & { reason?: string }
  >('audit/info'),
  submitApplication: post<AdvertisementForm, null>('audit/post', { showLoading: true }),
})
