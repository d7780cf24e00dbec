import { pause } from '@/platform/pause'
import { payByPhone, type PayOutcome } from '@/platform/payment'
import { coreApi } from '@/utils/server/addonApi'
import { accounts, type AccountAmounts, type PaymentReply } from '@/utils/api/records/payment'
import { get, post, type CallOptions } from '@/utils/server/contract'
import { getUrlInfo, type DiyLink } from '@/utils/page/links'
import { safeParseJSON } from '@/utils/values/data'
import type { Amount } from '@/utils/values/money'
import { openMiniProgram } from './miniProgram'
import { appIdEntry } from './wechatJsSdk'

export interface PayResult {
  success: boolean
  /** "unknown": the payment app didn't report, or the mall has no money yet. */
  outcome: PayOutcome
}

/** A trade as the mall looks it up: what it comes to, and what it pays. */
export interface PaidTrade {
  pay_fee?: Amount
  goods_id?: number
  order_id?: number
}

export const paymentApi = coreApi('v1/payment', {
  /** Code 0 when the trade has been paid. */
  verify: post<{ trade_id: number | string }, null>('pay-verify', { once: false }),
  trade: get<{ trade_id: number }, PaidTrade>('get-trade'),
})

const pauseMs = 1000

/**
 * Whether the mall has the money of a trade. Without an answer nobody knows, and nothing new may be paid. `options` where
 * somebody else's trade is paid.
 */
export async function hasMoney(trade_id: number | string, options?: CallOptions) {
  return (await paymentApi.verify.reply({ trade_id }, options)).code === 0
}

/** For who waits for a payment: no answer means not yet. */
export async function waitForMoney(isPaid: () => Promise<boolean>, tries = 1): Promise<boolean> {
  if (await isPaid().catch(() => false)) return true
  if (tries <= 1) return false
  await pause(pauseMs)
  return waitForMoney(isPaid, tries - 1)
}

function isFilled(value: unknown): boolean {
  if (typeof value === 'object' && value) return Object.values(value).some(isFilled)
  return value !== undefined && value !== null && value !== ''
}

/**
 * What the phone's payment is started with: the reply's `pay_info`, else the whole reply. Nothing when it is empty. Some
 * channels write their record as JSON text.
 */
export function phoneParameters(reply: PaymentReply | { pay_info?: object } | null): unknown {
  const own = typeof reply === 'object' ? reply?.pay_info : undefined
  return [own, reply].flatMap((given) => [safeParseJSON(given, {}), given]).find(isFilled)
}

/**
 * Starts the phone's payment with the mall's parameters and tells the outcome once. `isPaid` asks the mall, which has the
 * last word; without it the payment app is believed.
 */
export async function setPay(
  data: unknown,
  payType: number | string | readonly number[],
  callback: (result: PayResult) => void,
  isPaid?: () => Promise<boolean>,
) {
  let outcome = await payByPhone(data, [payType].flat().join(','), appIdEntry.get())
  if (isPaid) {
    // The bank answers after the payment app does.
    const isOver = outcome === 'cancelled' || outcome === 'failed'
    if (await waitForMoney(isPaid, isOver ? 1 : 4)) outcome = 'paid'
    else if (outcome === 'paid') outcome = 'unknown'
  }
  callback({ success: outcome === 'paid', outcome })
}

/** The same for who awaits the outcome. */
export const paymentOnPhone = (
  data: unknown,
  payType: Parameters<typeof setPay>[1],
  isPaid?: () => Promise<boolean>,
) => new Promise<PayResult>((resolve) => void setPay(data, payType, resolve, isPaid))

/** Opens the mini program that a decoration link names. */
export function launchMiniProgram(link: DiyLink) {
  const { params } = link
  const { appid, value } = getUrlInfo(typeof params === 'object' && params ? params : link)
  return openMiniProgram({ appId: appid, path: value })
}

export function normalizeNumber(amount: number | string | null | undefined) {
  return Number(amount) || 0
}

/** The chosen pay types as a list, whether one code, a pair or nothing is chosen. */
export function getSelectedTypes(chosen: number | string | readonly (number | string)[] | null | undefined) {
  return [chosen ?? []]
    .flat()
    .filter((code) => code !== '')
    .map(Number)
}

export const accountOf = (code: number | string) => accounts.find(({ type }) => type === Number(code))

/** Paid from one of the mall's own accounts, not through an outside channel. */
export const isInternalType = (code: number | string) => accountOf(code) !== undefined

/** What this account can pay. */
export function availableForType(code: number | string, amounts: AccountAmounts) {
  const account = accountOf(code)
  return account ? normalizeNumber(amounts[account.amount]) : 0
}

/** The account that a selection key such as "5-default" stands for. */
export function getInternalFromBalanceTrad(key: string) {
  const code = Number(key.split('-')[0])
  return isInternalType(code) ? code : undefined
}
