/*
 * Splits the price of one order into a price for each merchant, in the order their goods first
 * appear, with the whole shipping on the first.
 */
import type { Price } from './orders'
import { centsPerPoint } from './wallet'

/** What each merchant's part of an order costs: what was taken off is shared by what their goods cost. */
export function byMerchant(price: Price) {
  const merchants = [...new Set(price.lines.map(({ mchId }) => mchId))]
  let { couponOff, scoreUsed } = price
  return merchants.map((mchId, index) => {
    const lines = price.lines.filter((line) => line.mchId === mchId)
    const goods = lines.reduce((sum, line) => sum + line.price * line.count, 0)
    const isLast = index === merchants.length - 1
    // Rounds down and leaves the rest to the last merchant, so the parts add up: 100 off goods of
    // 1000 and 2000 gives 33 and 67.
    const share = (whole: number, left: number) =>
      isLast ? left : Math.floor((whole * goods) / (price.goods || 1))
    const part = {
      couponOff: share(price.couponOff, couponOff),
      scoreUsed: share(price.scoreUsed, scoreUsed),
      shipping: index === 0 ? price.shipping : 0,
    }
    couponOff -= part.couponOff
    scoreUsed -= part.scoreUsed
    const scoreOff = part.scoreUsed * centsPerPoint
    const total = goods + part.shipping - part.couponOff - scoreOff
    return { mchId, price: { lines, goods, ...part, scoreOff, total } satisfies Price }
  })
}
