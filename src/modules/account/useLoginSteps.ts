import { ref } from 'vue'
import type { LoginReply } from '@/utils/api/records/account'
import { isLogin, keepOpenid, startSession, useEntrance } from '@/utils/session'
import { Refusal } from '@/utils/failure'
import { LoginSkip } from '@/utils/afterLogin'

/** What follows a login, whichever way it was made: the session, a mobile still to be bound, the way on. */
export function useLoginSteps(jumpUrl: string) {
  const isBindPhone = ref(false)
  let account: string | undefined
  useEntrance()

  async function enter({ access_token, openid }: LoginReply) {
    account = openid ?? account
    if (access_token) await startSession(access_token)
    if (account) keepOpenid(account)
    if (isLogin() === 'no-login') throw new Refusal({ code: -1, msg: '登录没有完成，请重试', data: null })
    if (!access_token && isLogin() === 'no-mobile') isBindPhone.value = true
    else await LoginSkip(jumpUrl)
  }
  return { isBindPhone, enter }
}
