import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export interface EmploymentApplication {
  name: string
  userPhone: string
  paper_type: number | ''
  idNum: string
  bankCard: string
  comments: string
  /** Both sides of the ID card. */
  paperFront: string
  paperBack: string
}

export const employmentApi = addonApi('digital-employment/v1/default', {
  paperTypes: get<{}, { list: { id: number; name: string }[] }>('paper-type-list'),
  apply: post<EmploymentApplication, null>('sign-apply'),
})
