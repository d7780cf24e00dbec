import { addonApi } from '@/utils/addonApi'
import { post } from '@/utils/contract'

export const businessActivityApi = addonApi('business-activity/v1', {
  signIn: post<{ id: string }, null>('sign-in/sign-in', { showLoading: true }),
})
