import { hasPayment } from '@/platform/payment'
import { accountOf, availableForType, isInternalType, normalizeNumber } from '@/utils/phone/pay'
import { exactSubtract } from '@/utils/values/exact'
import { isWeChat } from '@/utils/phone/device'
import {
  accounts,
  PayType,
  type AccountAmounts,
  type PayTypeItem,
  type PayTypesReply,
} from '@/utils/api/records/payment'

/** What is chosen: nothing, one type, or one of the mall's accounts with an outside channel. */
export type PayChoice = readonly PayTypeItem[]

export interface PayTerms {
  /** The order's total, and the currency symbol before it. */
  total: number
  symbol: string
  amounts: AccountAmounts
  limit: PayTypesReply['limit_payment_return']
  scoreName: string
}

export const cannotCombine = '提示：该支付方式不支持组合支付。'

const isWallet = (item: PayTypeItem) => isInternalType(item.pay_type)

/** One row of the cashier; two channels may share a code and differ in their trade type. */
const rowKey = (item: PayTypeItem) => `${item.pay_type}-${item.trade_type}`

export const isSameRow = (one: PayTypeItem, other: PayTypeItem) => rowKey(one) === rowKey(other)

const accountName = (code: number, scoreName: string) =>
  code === PayType.score ? scoreName : accountOf(code)?.name

/**
 * The choice after a row was tapped, or the reason why it stays as it was. An account that may be combined takes
 * the next channel beside it; a tap on something chosen takes it off.
 */
export function chooseRow(choice: PayChoice, item: PayTypeItem): { choice: PayChoice; refusal?: string } {
  if (
    choice.some(
      (chosen) => isSameRow(chosen, item) || (choice.length === 2 && chosen.pay_type === item.pay_type),
    )
  ) {
    return { choice: [] }
  }
  const [only] = choice
  if (choice.length !== 1 || !only || !isWallet(only)) return { choice: [item] }
  if (isWallet(item)) {
    const names = accounts
      .filter(({ type }) => type === only.pay_type || type === item.pay_type)
      .map(({ name }) => name)
    return { choice, refusal: `不能同时选择${names.join('和')}支付方式` }
  }
  return { choice: only.is_enable_group ? [only, item] : [item] }
}

/** The channel of a pair says whether it can be combined at all. */
export const isUncombinable = (choice: PayChoice) => choice.length === 2 && choice[1]?.is_mixed_online !== 1

function limitAmount({ limit }: PayTerms) {
  const amount = limit?.MIXED_TYPE ? normalizeNumber(limit.MIXED_AMOUNT) : 0
  return amount > 0 ? amount : 0
}

/** Why the mall's rule for mixed payments refuses the choice, where it does. `tapped` is the row that led to it. */
export function limitRefusal(choice: PayChoice, tapped: PayTypeItem, terms: PayTerms): string | undefined {
  const { total, amounts, scoreName, limit } = terms
  const byChannel = limitAmount(terms)
  if (!byChannel || choice.length === 0) return undefined
  const wallet = choice.find(isWallet)
  if (limit?.MIXED_TYPE === 1 && total <= byChannel) {
    return wallet ? `订单金额小于或等于${byChannel}元，需第三方支付全额` : undefined
  }
  const rest = exactSubtract(total, byChannel)
  if (rest <= 0) return undefined
  if (isWallet(tapped) && choice.length === 1) return '请选择第三方支付，再进行组合支付'
  if (!wallet) return `请先选择余额、${scoreName}、消费卡或数字币，再选择第三方支付以完成组合支付`
  const isEnough = availableForType(wallet.pay_type, amounts) >= rest
  return isEnough ? undefined : `${accountName(wallet.pay_type, scoreName)}不足以支付剩余金额`
}

/** The part that an outside channel has to pay beside the chosen account. */
export function shortfall(choice: PayChoice, terms: PayTerms) {
  const [only] = choice
  if (choice.length !== 1 || !only || !isWallet(only)) return 0
  if (terms.limit?.MIXED_TYPE === 1) return Math.min(limitAmount(terms), terms.total)
  return normalizeNumber(only.unpaid_money ?? 0)
}

/** What the heading of the channels says about the mall's rule. */
export function limitHint(terms: PayTerms) {
  const byChannel = limitAmount(terms)
  if (terms.limit?.MIXED_TYPE !== 1 || !byChannel) return ''
  const combined = terms.total > byChannel ? '，并与系统支付进行组合支付' : ''
  return `需要支付${Math.min(byChannel, terms.total)}元${combined}`
}

export const quickPay = 'fast_pay'

/** Paid from a card to the provider's account, by the person's own bank. */
export const largeAmount = 'big_pay'

/** The chosen type that needs a bank card. */
export function cardItem(choice: PayChoice) {
  return choice.find(({ pay_type, trade_type }) => {
    if (pay_type === PayType.unionPayCard) return trade_type === quickPay
    if (pay_type === PayType.huifuCard) return [quickPay, largeAmount].includes(trade_type)
    return pay_type === PayType.joinPayCard
  })
}

/** What the place where the app runs can't do stays out: Alipay inside WeChat, in other browsers all that needs a payment app. */
export function isPayableHere(item: PayTypeItem) {
  if (item.action === 'alipay') return !isWeChat()
  const isAccount = isWallet(item) || item.is_wallet === 1
  const needsApp = !isAccount && !cardItem([item]) && item.pay_type !== PayType.offlineQrCode
  return !needsApp || hasPayment()
}

/** The choice as the server takes it: one code, or both with a map of their trade types. */
export function choiceFields(choice: PayChoice) {
  const [first, second] = choice
  if (!first) return undefined
  if (!second) return { pay_type: first.pay_type, trade_type: first.trade_type }
  return {
    pay_type: choice.map((item) => item.pay_type),
    trade_type: Object.fromEntries(choice.map((item) => [item.pay_type, item.trade_type])),
  }
}
