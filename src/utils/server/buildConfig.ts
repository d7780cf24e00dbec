import { storedText } from '@/platform/storage'

/** The values of this build; `vite.config.ts` fills them from the environment, else with the demo mall's. */
export interface BuildConfig {
  SIGN: string
  STATIC_DOMAIN: string
  api_root: string
  weixinOriginalId: string
  domain: string
  /** WeChat's script for web pages; empty where the mall has no official account. */
  weixinScript: string
  /** Pays withdrawals out in WeChat, where a payment doesn't say who does; empty where the official account does. */
  transferAppId: string
  /** The cashier in WeChat of the provider behind pay type 16. */
  unionPayCashierAppId: string
  /** The provider's cashier in WeChat, and the account that takes large amounts. */
  huifu: Record<'cashierAppId' | 'bankName' | 'bankCode' | 'accountName' | 'accountNumber', string>
  /** Where the mall's advertisements come from that members are rewarded for; empty where it shows none. */
  rewardedVideoId: string
  /** What people type who look for the report of a test: a sample's number and a name. Empty shows none. */
  reportFileExample: string
  /** What the back office of the courses is called. */
  courseServiceTitle: string
  addonsList: readonly string[]
}

declare const __BUILD_CONFIG__: Omit<BuildConfig, 'addonsList'>

export const buildConfig: BuildConfig = {
  ...__BUILD_CONFIG__,
  addonsList: ['coupon', 'recharge', 'joinPay', 'Store'],
}

/** The mall's sign, as the phone keeps it. */
export const signEntry = storedText('sign')
