import type { WeChatPrivacy } from './weChatPrivacy'

export interface WeChatConfig {
  debug: boolean
  appId: string
  timestamp: number | string
  nonceStr: string
  signature: string
  jsApiList: string[]
  openTagList?: string[]
}

/** What the WeChat browser gives to the pages that it shows. */
interface WeChatBrowser extends Partial<WeChatPrivacy> {
  config: (config: WeChatConfig) => void
  ready: (listener: () => void) => void
  error: (listener: (failure: unknown) => void) => void
  /** There while the page stands in a mini program. */
  miniProgram?: { redirectTo: (target: { url: string }) => void }
}

declare global {
  interface Window {
    wx?: WeChatBrowser
  }
}

/** Anywhere else it is ready at once and does nothing. */
const elsewhere: WeChatBrowser = { config: () => {}, ready: (listener) => listener(), error: () => {} }

export function weChatBrowser() {
  return window.wx ?? elsewhere
}
