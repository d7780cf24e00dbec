import { ref } from 'vue'
import type { LoginReply } from '@/utils/api/records/account'
import {
  getToken,
  isLogin,
  keepOpenid,
  reloadMember,
  startSession,
  useEntrance,
} from '@/utils/session/session'
import { Refusal } from '@/utils/server/failure'
import { LoginSkip } from '@/utils/session/afterLogin'

/**
 * What follows a login, whichever way it was made: the session, a mobile still to be bound, the way on.
 * `wantsMobile` asks for the mobile also where the mall would let the account in without.
 */
export function useLoginSteps(jumpUrl: string, { wantsMobile = false } = {}) {
  // Whoever has a session and no mobile comes here to bind one.
  const isBindPhone = ref(isLogin() === 'no-mobile')
  let account: string | undefined
  /** The mall's answer to the last proof, until the person is in: a code serves only once. */
  let answered: { proof: string; reply: LoginReply } | undefined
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
    else throw new Refusal({ code: -1, msg: '登录没有完成，请重试', data: null })
  }

  /** Sends what proves who the person is. Where a call after that gets lost, the next try goes on from there. */
  async function enter<const Proof extends object>(given: Proof, send: (given: Proof) => Promise<LoginReply>) {
    const proof = JSON.stringify(given)
    if (answered?.proof !== proof) answered = { proof, reply: await send(given) }
    try {
      await goOn(answered.reply)
    } catch (failure) {
      if (failure instanceof Refusal) answered = undefined
      throw failure
    }
    answered = undefined
  }
  return { isBindPhone, enter }
}

export type LoginSteps = ReturnType<typeof useLoginSteps>
