/*
 * Declares the requests for sign-in: the member's account, the signed days of a month, the sign-in
 * itself and the log of earlier ones.
 */
import type { SignedMonth } from '@/modules/signIn/signedDays'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface SignInAccount {
  avatar_url: string
  /** Days in a row. */
  continue_days: number
  score: number
  /** HTML. */
  rule: string
}

interface SignInRecord {
  id: number
  describe: string
  sign_at: number | string
}

/**
 * `signIn` may answer null or leave out the score, so a caller has to allow for a sign-in that
 * earns nothing.
 */
export const signInApi = addonApi('sign-in/v1/default', {
  account: get<{}, SignInAccount>('index'),
  month: get<{ month: string }, SignedMonth>('month', { showLoading: true }),
  signIn: post<{}, { score?: number } | null>('sign'),
  records: get<PageQuery, PageList<SignInRecord>>('log'),
})
