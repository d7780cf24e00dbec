import { Decimal } from 'decimal.js'
import { exactToFixed, type Amount } from './money'

/** Sums as on paper, without the crumbs of binary fractions: 0.1 and 0.2 give 0.3. */
function calculate(work: (a: Decimal, b: Decimal) => Decimal) {
  return (a: Amount, b: Amount) => work(new Decimal(Number(a)), new Decimal(Number(b))).toNumber()
}

export const exactAdd = calculate((a, b) => a.plus(b))
export const exactSubtract = calculate((a, b) => a.minus(b))
export const exactMultiply = calculate((a, b) => a.times(b))
export const exactDivide = calculate((a, b) => a.div(b))

/** Leaves out the further decimals without rounding: 2.099 gives 2.09. */
export function cutDecimals(value: Amount, decimals = 2) {
  return new Decimal(Number(value)).toDecimalPlaces(decimals, Decimal.ROUND_DOWN).toNumber()
}

/** Price times quantity, in whole cents. */
export function exactPriceMultiply(price: Amount, quantity: Amount) {
  return Number(exactToFixed(exactMultiply(price, quantity)))
}

/** Moves a running total by an amount; a negative one takes off. */
export const exactSumPrices = exactAdd
