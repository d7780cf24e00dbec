import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const wagesLoginApi = coreApi('v1/userwages/auth', {
  login: post<{ mobile: string; code: string }, { access_token: string }>('login'),
})
