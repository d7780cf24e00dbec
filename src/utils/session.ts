import { openPage, pageStack, formatAddress } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import type { UserInfo } from '@/store/records'
import { emitAppEvent, onAppEvent } from './eventHub'
import { frameApi } from './api'

export type LoginState = 'no-login' | 'no-mobile' | 'login'

const loginRoute = '/pages/public/login'
const returnEntry = storedText('_login_pre_url')
const openidEntry = storedText('openid', { personal: true })

export function getToken() {
  return useRootStore().token
}

export function isLogin(): LoginState {
  const { token, userInfo } = useRootStore()
  // A WeChat login that knows the account but no mobile yet leaves an openid and no token.
  if (!token) return openidEntry.get() ? 'no-mobile' : 'no-login'
  return userInfo?.mobile ? 'login' : 'no-mobile'
}

/** Opens the login over the present page, which waits as it is; `successCallback` runs once, after the next login. */
export function loginModel({ successCallback }: { type?: 'login'; successCallback?: () => void } = {}) {
  const top = pageStack().top
  if (top?.address.route === loginRoute) return
  if (top) returnEntry.set(formatAddress(top.address))
  if (successCallback) {
    const stop = onAppEvent('loginSuccess', () => {
      stop()
      successCallback()
    })
  }
  openPage(loginRoute)
}

/** True when the person is logged in with a mobile; else the login opens. */
export function requireLogin() {
  if (isLogin() === 'login') return true
  loginModel()
  return false
}

/** Loads the person's record; `params` name the assets that the caller wants with it. */
export async function setUserInfo(callback?: (user: UserInfo) => void, params: Record<string, unknown> = {}) {
  const reply = await frameApi.userInfo(params)
  if (reply.code !== 0) {
    toast(reply.msg)
    return
  }
  const user = reply.data
  if (user.is_login === false) signOut()
  else useRootStore().setUserInfo(user)
  callback?.(user)
}

/** Clears the phone of the person, whatever the server says, and tells the chat. */
export function signOut() {
  useRootStore().signOut()
  emitAppEvent('IM_LOGOUT')
}

/** The server ended the session: say so once and offer the login. */
export function followRefusedSession() {
  return onAppEvent('sessionRefused', () => {
    if (!getToken()) return
    signOut()
    toast('登录已过期，请重新登录')
    loginModel()
  })
}
