import { addonApi } from '@/utils/server/addonApi'
import { getRecord, post } from '@/utils/server/contract'

export interface Report {
  reason_id: number
  content: string
  images: string[]
}

export const reportApi = addonApi('report/v1/default', {
  /** What somebody can have against a thing of this kind. */
  reasons: getRecord<{ from: string }, { list: { id: number; name: string }[] }>('reason-list'),
  submit: post<Report & { id: number; from: string }, null>('submit'),
})
