import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export interface ShareholderApplication {
  /** 0: a new one. */
  id: number
  name: string
  mobile: string
  /** What the person brings along. */
  remark: string
}

interface RecruitStanding {
  /** `ApplyStep`; may be missing where nobody has applied. */
  apply_step?: number
  check_remark?: string
  sent?: ShareholderApplication
}

export const shareholderRecruitApi = coreApi('shareholder-recruit/v1/default', {
  standing: get<{}, RecruitStanding>('apply-status'),
  apply: post<ShareholderApplication, null>('apply', { showLoading: true }),
})
