import { inject } from 'vue'
import {
  backBy,
  formatAddress,
  navBack,
  openPage,
  pageKey,
  pageStack,
  redirectTo,
  relaunch,
} from '@/platform/pages'
import { storedRecord, storedText } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import type { UserInfo } from '@/store/records'
import { frameApi } from '@/utils/api'
import { emitAppEvent, onAppEvent } from '@/utils/page/eventHub'
import { $storage } from '@/utils/phone/expiringStorage'
import { logInFirst, Refusal, reportFailure, TooLate } from '@/utils/server/failure'
import { refreshMallConfig } from '@/utils/mall/mallConfig'
import { inOrder } from './inOrder'
import { createLogins } from './logins'

export type LoginState = 'no-login' | 'no-mobile' | 'login'

export const loginRoute = '/pages/public/login'
const returnEntry = storedText('_login_pre_url')
const openidEntry = storedText('openid', { personal: true })
/** What `openTrades` keeps. It outlasts a session that ends, as what becomes of a payment is heard later; nobody else gets it. */
const openTradesEntry = storedText('open_trades', { personal: true })
/** Whose they are by then: a login in WeChat starts the app anew. */
const tradesOwner = storedRecord('open_trades_owner', () => 0, { personal: true })

/** What the page below the login wants done once somebody is logged in. */
let afterLogin: (() => void) | undefined
/** The open page of the login, or of what must follow it. */
let entrance: ReturnType<typeof pageStack>['top']
/** Whose session ended while their pages were open. */
let lastPerson: number | undefined

export function getToken() {
  return useRootStore().token
}

export function isLogin(): LoginState {
  const { token, userInfo } = useRootStore()
  // Nobody knows yet whose session it is: who is asked for a mobile would bind theirs to somebody else.
  if (!token || !userInfo) return 'no-login'
  return userInfo.mobile ? 'login' : 'no-mobile'
}

/** Opens the login over the present page, which waits as it is; `successCallback` runs once, after this login. */
export function loginModel({ successCallback }: { type?: 'login'; successCallback?: () => void } = {}) {
  const top = pageStack().top
  if (top?.address.route === loginRoute) return
  if (top) returnEntry.set(formatAddress(top.address))
  afterLogin = successCallback
  openPage(loginRoute)
}

/** True when the person is logged in with a mobile; else the login opens. */
export function requireLogin() {
  if (isLogin() === 'login') return true
  loginModel()
  return false
}

/** As `requireLogin`, for what a page does by itself when it shows: who closes the login is left in peace. */
export function requireLoginOnce() {
  let hasAsked = false
  return () => {
    if (isLogin() === 'login') return true
    if (!hasAsked) loginModel()
    hasAsked = true
    return false
  }
}

function forgetWaiting() {
  lastPerson = afterLogin = undefined
  returnEntry.remove()
}

/** Called by the login page and by what must follow it: the page that `leaveLogin` leaves. */
export function useEntrance() {
  entrance = inject(pageKey)
}

/** The page to open after the login: none while the waiting page lies below and only has to be shown again. */
export function pageAfterLogin() {
  return pageStack().open.length > 1 ? '' : returnEntry.get()
}

/** What the last person had open is nobody else's business: opens `target` alone where somebody else has logged in. */
export function closeFormerPages(target: string) {
  const isSomebodyElse =
    getToken() !== '' && lastPerson !== undefined && lastPerson !== useRootStore().userInfo?.user_id
  if (isSomebodyElse) {
    forgetWaiting()
    relaunch(target)
  }
  return isSomebodyElse
}

/** Goes on from the login to `target`, or back to the page that waits below, which is shown as it was. */
export function passEntrance(target = '') {
  if (closeFormerPages(target || useRootStore().indexPageUrl)) return
  const { open } = pageStack()
  const place = open.findIndex((page) => page === entrance)
  // Whoever has gone back meanwhile stays where they are.
  if (place < 0) return
  if (place < open.length - 1) backBy(open.length - 1 - place)
  if (target) redirectTo(target)
  else navBack()
}

/** As `passEntrance`, once nothing more is asked: what waited for the login is done. */
export function leaveLogin(target = '') {
  passEntrance(target)
  const next = afterLogin
  forgetWaiting()
  next?.()
}

/** Ends what was begun for a person who is no longer there: it says nothing about the next one. */
function followPerson() {
  const token = getToken()
  return () => {
    if (!token || token !== getToken()) throw new TooLate()
  }
}

/** Only some calls ask for the assets, so a late reply can't just be dropped. */
const newestRecord = inOrder()

/** Loads the person's record; `params` name the assets that the caller wants with it. */
export async function loadUser(params: Record<string, unknown> = {}): Promise<UserInfo> {
  const checkPerson = followPerson()
  const user = await newestRecord(() => frameApi.userInfo(params)).finally(checkPerson)
  if (!(user.is_login ?? true)) endSession()
  else useRootStore().setUserInfo(user)
  return user
}

/** Loads the person's record and hands it to `callback`; a failure is shown. */
export async function setUserInfo(callback?: (user: UserInfo) => void, params: Record<string, unknown> = {}) {
  const user = await loadUser(params).catch(reportFailure)
  if (user) callback?.(user)
}

const expiredText = '登录已过期，请重新登录'

let lastChange: Promise<unknown> = Promise.resolve()

/** Changes the person's record. `save` sends it whole, so each change waits for the one before. */
export function changeUser(change: Partial<UserInfo>, save: (user: UserInfo) => Promise<unknown>) {
  const checkPerson = followPerson()
  const changed = lastChange.then(async () => {
    const known = await loadUser({ extra: 1 })
    if (!(known.is_login ?? true)) throw new Refusal({ code: logInFirst, msg: expiredText, data: null })
    checkPerson()
    const user = { ...known, ...change }
    await save(user)
    checkPerson()
    // What has been asked for by now may be older.
    useRootStore().setUserInfo(await newestRecord(async () => user))
  })
  lastChange = changed.catch(() => {})
  return changed
}

/** The pages below show what is this person's, also when what follows the login is left halfway. */
function announceUser() {
  if (getToken()) emitAppEvent('loginSuccess')
}

/** Loads the record of a member who has completed it. */
export async function reloadMember() {
  await loadUser()
  announceUser()
}

export const logInMember = createLogins()

/** Begins the session of whoever logged in; without their record there is none. */
export async function startSession(token: string) {
  if (getToken()) endSession()
  useRootStore().setToken(token)
  try {
    const { user_id } = await loadUser()
    if (user_id !== tradesOwner.get()) openTradesEntry.remove()
  } catch (failure) {
    if (getToken() === token) useRootStore().setToken('')
    throw failure
  }
  announceUser()
  // It also says what this person has set up, such as a pay password.
  refreshMallConfig().catch((error: unknown) => console.info('mall configuration not refreshed', error))
}

const openidDays = 10

export function keepOpenid(openid: string) {
  openidEntry.set(openid)
  $storage.setStorage({ data: openid, key: openidEntry.key }, { d: openidDays })
}

/** Clears the phone of the person, whatever the server says, and tells the chat. */
export function signOut() {
  lastPerson = undefined
  useRootStore().signOut()
  emitAppEvent('IM_LOGOUT')
}

/** The session is over while the person's pages are still open. */
function endSession() {
  // Whoever comes next may leave before their record is there.
  const person = useRootStore().userInfo?.user_id ?? lastPerson
  const trades = openTradesEntry.get()
  signOut()
  openTradesEntry.set(trades)
  tradesOwner.set(person ?? 0)
  lastPerson = person
}

/** The server ended the session: say so once and offer the login. */
export function followRefusedSession() {
  return onAppEvent('sessionRefused', () => {
    if (!getToken()) return
    endSession()
    toast(expiredText)
    loginModel()
  })
}
