import type { Visit } from '../../engine'
import { catalogue, type Goods } from './goods'

const stationery = 7

/** What comes with a goods for free: whoever buys something for the desk gets two more things for it. */
export function giftsOf(goods: Goods, visit: Visit) {
  const shelf = visit.of(catalogue).search({ categoryId: stationery })
  const at = shelf.indexOf(goods)
  if (at < 0) return []
  return [1, 2].flatMap((step) => {
    const gift = shelf[(at + step) % shelf.length]
    return gift ? [{ goods: gift, num: step }] : []
  })
}

export function giftCount(goods: Goods, visit: Visit) {
  return giftsOf(goods, visit).reduce((sum, { num }) => sum + num, 0)
}
