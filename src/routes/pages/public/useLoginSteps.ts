import { ref } from 'vue'
import type { LoginReply } from '@/utils/api/records/account'
import {
  getToken,
  isLogin,
  keepOpenid,
  logInMember,
  reloadMember,
  startSession,
  useEntrance,
} from '@/utils/session/session'
import { Refusal } from '@/utils/server/failure'
import { onceProven } from '@/utils/session/onceProven'
import { LoginSkip } from './afterLogin'

/**
 * What follows a login, whichever way it was made: the session, a mobile still to be bound, the way on.
 * `wantsMobile` asks for the mobile also where the mall would let the account in without.
 */
export function useLoginSteps(jumpUrl: string, { wantsMobile = false } = {}) {
  // Whoever has a session and no mobile comes here to bind one.
  const isBindPhone = ref(isLogin() === 'no-mobile')
  let account: string | undefined
  useEntrance()

  async function goOn({ access_token, openid }: LoginReply) {
    account = openid ?? account
    if (access_token) await startSession(access_token)
    else if (getToken()) await reloadMember()
    const hasSession = getToken() !== ''
    if (hasSession && account) keepOpenid(account)
    const needsMobile = hasSession ? wantsMobile && isLogin() === 'no-mobile' : Boolean(account)
    if (needsMobile && !isBindPhone.value) isBindPhone.value = true
    else if (hasSession) await LoginSkip(jumpUrl)
    else throw new Refusal({ code: -1, msg: '登录未完成，请重试', data: null })
  }
  return { isBindPhone, enter: onceProven(logInMember, goOn) }
}

export type LoginSteps = ReturnType<typeof useLoginSteps>
