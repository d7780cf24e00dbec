import { useRootStore } from '@/store/root'

/** An amount as the server sends it: a number, or the same as text. */
export type Amount = number | string

/** The mall's currency symbol; physical stores have one of their own. */
export function dollarsSymbol(kind?: 'store') {
  const { basic, store } = useRootStore().mallConfig
  return (kind === 'store' ? store : basic)?.dollars_symbol || '￥'
}

/** What the mall calls the money of its members, and their points. */
export const balanceName = () => useRootStore().mallConfig.global_text?.balance_name || '余额'
export const scoreName = () => useRootStore().mallConfig.global_text?.score_name || '积分'

/** Stands for an amount that isn't there, or hasn't come yet. */
export const noAmount = '--'

/** Sums with an amount that is missing are none either. */
export const isNoAmount = (amount: Amount | null | undefined) => ['', 'NaN'].includes(String(amount ?? ''))

/** To the cent: servers that add up in binary send 59.699999999999996 for 59.70. */
export function isSameAmount(one: Amount | null | undefined, other: Amount | null | undefined) {
  const [cents, otherCents] = [one, other].map((amount) => Math.round(Number(amount) * 100))
  return cents === otherCents
}

/** Money with its symbol, the same everywhere: "￥459.00". What the server says in words, such as "面议", stays as it is. */
export function moneyText(amount: Amount | null | undefined, symbol = dollarsSymbol()) {
  if (isNoAmount(amount)) return noAmount
  return symbol + (Number.isNaN(Number(amount)) ? amount : keepDecimal(amount))
}

/** Two decimals, always: 2.5 shows as 2.50. */
export function keepDecimal(amount: Amount | null | undefined) {
  return Number(amount ?? 0).toFixed(2)
}

/** Two decimals, and the thousands apart: "1,234,567.50". */
export function groupedAmount(amount: Amount) {
  return Number(amount).toLocaleString('zh-CN', { minimumFractionDigits: 2, maximumFractionDigits: 2 })
}

/** A fixed count of decimals. Halves go up, also below zero; 1.005 is a little less than one to the machine: 1.00. */
export function exactToFixed(amount: Amount, decimals = 2) {
  const unit = 10 ** decimals
  return (Math.round(Number(amount) * unit) / unit).toFixed(decimals)
}

/** An income as its summaries show it; nothing for an amount that isn't there. */
export function numSystemVal(amount: Amount | null | undefined) {
  const missing = amount === undefined || amount === null || String(amount).trim() === ''
  return missing || Number.isNaN(Number(amount)) ? '' : keepDecimal(amount)
}

function shorten(count: number, unit: number, name: string) {
  // Rounded down: a count never claims more than there is.
  return `${Math.floor(count / (unit / 10)) / 10}${name}`
}

/** 9999, 1.2万, 3亿. */
export function formatLargeNumber(count: Amount) {
  const value = Number(count) || 0
  if (value >= 1e8) return shorten(value, 1e8, '亿')
  if (value >= 1e4) return shorten(value, 1e4, '万')
  return String(value)
}
