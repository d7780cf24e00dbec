import { coreApi } from '@/utils/addonApi'
import { post } from '@/utils/contract'

export const referralApi = coreApi('v1/user/user', {
  /** Names who recommended the mall to the person; it can't be changed afterwards. */
  bindInviter: post<{ invite_code: string }, null>('bind-invite-code'),
})
