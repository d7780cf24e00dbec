import { addonApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const businessActivityApi = addonApi('business-activity/v1', {
  signIn: post<{ id: string }, null>('sign-in/sign-in', { showLoading: true }),
})
