import { Capacitor } from '@capacitor/core'
import { pause } from './pause'
import { storedText } from './storage'
import { getSystemInfo } from './systemInfo'

export interface WeChatConfig {
  debug: boolean
  appId: string
  timestamp: number | string
  nonceStr: string
  signature: string
  jsApiList: string[]
  openTagList?: string[]
}

export interface MenuShare {
  title: string
  desc: string
  link: string
  imgUrl: string
}
type OfferShare = (
  content: MenuShare & { success: () => void; fail: (answer: { errMsg?: string }) => void },
) => void

export type PrivacyAnswer = { event: 'agree'; buttonId: string } | { event: 'disagree' }

/** What WeChat adds where the app runs as a mini program: its privacy contract comes before anything personal. */
export interface WeChatPrivacy {
  getPrivacySetting: (options: {
    success: (setting: { needAuthorization: boolean; privacyContractName: string }) => void
  }) => void
  /** Hears when a call has to wait for the person's answer. */
  onNeedPrivacyAuthorization: (listener: (answer: (given: PrivacyAnswer) => void) => void) => void
  openPrivacyContract: (options: { fail: () => void }) => void
  exitMiniProgram: () => void
}

/** What the WeChat browser gives to the pages that it shows. */
export interface WeChatBrowser extends Partial<WeChatPrivacy> {
  config: (config: WeChatConfig) => void
  ready: (listener: () => void) => void
  error: (listener: (failure: unknown) => void) => void
  checkJsApi?: (question: {
    jsApiList: string[]
    success: (answer: { checkResult: Record<string, boolean> }) => void
    fail: () => void
  }) => void
  /** What its menu shares with a chat, and on the timeline. */
  updateAppMessageShareData?: OfferShare
  updateTimelineShareData?: OfferShare
  /** Moves the mini program that shows the page; without effect where none does. */
  miniProgram?: { redirectTo: (target: { url: string }) => void; navigateBack: () => void }
}

/** The call's name, ":", and how it went; of a transfer its `result`, and why it failed in words for the person. */
interface WeChatAnswer {
  err_msg?: string
  result?: string
  err_desc?: string
}
interface WeChatBridge {
  invoke: (call: string, parameters: object, callback: (answer: WeChatAnswer) => void) => void
}

declare global {
  interface Window {
    wx?: WeChatBrowser
    /** There with WeChat's browser itself, a moment after the page. */
    WeixinJSBridge?: WeChatBridge
  }
}

/** Anywhere else it is ready at once and does nothing. */
const elsewhere: WeChatBrowser = { config: () => {}, ready: (listener) => listener(), error: () => {} }

export function weChatBrowser() {
  return window.wx ?? elsewhere
}

/** Makes any browser count as WeChat's in the demo mall and in tests. */
export const playsWeChat = storedText('playsWeChat')

/** A page of the mall's web build in WeChat's own browser; never the phone app. */
export function isWeChat() {
  if (Capacitor.isNativePlatform()) return false
  return /MicroMessenger/i.test(navigator.userAgent) || (__IS_DEMO__ && playsWeChat.get() !== '')
}

/** One of WeChat's mini programs shows the page. */
export const isInMiniProgram = () => isWeChat() && /miniProgram/i.test(navigator.userAgent)

/** Nothing is played: there is a menu, and an address that WeChat checks. */
export const isRealWeChat = () => isWeChat() && !playsWeChat.get()

/**
 * The address that WeChat wants signed: iPhones check the one that the document was loaded with, whatever has become of
 * it, other phones the present one.
 */
export function addressToSign() {
  const isLoaded = getSystemInfo().platform === 'ios'
  const [loaded] = isLoaded ? performance.getEntriesByType('navigation') : []
  return (loaded?.name ?? location.href).split('#')[0] ?? ''
}

const checkMs = 1000

/**
 * Asks WeChat for something that a signature allows; its answer ends in "ok" or in why not. It checks a page's signature
 * while the first calls are already on their way: what it denies them is asked once more.
 */
export async function askSigned(ask: () => Promise<string>) {
  const answer = await ask()
  if (!answer.includes('permission denied')) return answer
  await pause(checkMs)
  return ask()
}

const bridge = () =>
  new Promise<WeChatBridge>((resolve) => {
    const answer = () => window.WeixinJSBridge && resolve(window.WeixinJSBridge)
    document.addEventListener('WeixinJSBridgeReady', answer, { once: true })
    answer()
  })

/** A transfer that isn't accepted has failed for WeChat. */
const results: Record<string, string> = { success: 'ok', fail: 'cancel' }

/** Calls WeChat without its script, which doesn't know all that it can do; answers "ok", "cancel" or why not. */
export async function callWeChat(call: string, parameters: object) {
  const weChat = await bridge()
  return new Promise<string>((resolve, reject) =>
    weChat.invoke(call, parameters, ({ err_msg = '', result, err_desc }) => {
      const outcome = result ? results[result] : err_msg.slice(err_msg.indexOf(':') + 1)
      if (outcome || !err_desc) resolve(outcome || 'fail')
      else reject(Object.assign(new Error(`${call} failed`), { msg: err_desc }))
    }),
  )
}

let script: Promise<void> | undefined

function load(address: string) {
  return new Promise<void>((resolve, reject) => {
    const element = document.createElement('script')
    element.src = address
    element.onload = () => resolve()
    element.onerror = () =>
      reject(Object.assign(new Error(`${address} didn't load`), { msg: '网络不给力，请稍后重试' }))
    document.head.append(element)
  })
}

/** In WeChat a page talks to it through a script, which comes when the first page needs it. */
export async function openWeChatBrowser(scriptAddress: string) {
  if (isWeChat() && !window.wx && scriptAddress) {
    script ??= load(scriptAddress).catch((error: unknown) => {
      // The next page tries again.
      script = undefined
      throw error
    })
    await script
  }
  return weChatBrowser()
}
