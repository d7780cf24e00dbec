import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export interface UserReport {
  type_id: number
  content: string
  images: string[]
  mobile: string
}

export const userReportsApi = addonApi('user-reports/v1/default', {
  /** What may be reported. */
  types: get<{}, { list: { id: number; name: string }[] }>('type-list'),
  submit: post<UserReport, null>('submit'),
})
