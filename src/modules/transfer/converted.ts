import { cutDecimals, exactDivide, exactMultiply } from '@/utils/values/exact'

/**
 * What an amount gives in another account, where `from` of this one give `to` of the other: whole cents, the rest is
 * cut. Nothing typed, or no number yet, gives nothing.
 */
export function converted(amount: string, to: number | string = 1, from: number | string = 1) {
  return cutDecimals(exactDivide(exactMultiply(Number(amount) || 0, Number(to) || 1), Number(from) || 1))
}

/** "红包转余额", as the title of a conversion; nothing until both names are known. */
export const turnsInto = (from = '', to = '') => (from && to ? `${from}转${to}` : '')
