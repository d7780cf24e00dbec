import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

export const referralApi = coreApi('v1/user/user', {
  /** Names who recommended the mall to the person; it can't be changed afterwards. */
  bindInviter: post<{ invite_code: string }, null>('bind-invite-code', { once: true }),
})
