import { centsPerPoint } from '../money/wallet'

export interface CartLine {
  goodsId: number
  attrId: number
  count: number
  /** In the stores' cart only. */
  storeId?: number
}

export interface PricedLine extends CartLine {
  /** Who sells it. */
  mchId: number
  name: string
  picture: string
  attr: string
  /** In cents, for one. */
  price: number
}

export interface Price {
  lines: PricedLine[]
  goods: number
  shipping: number
  couponOff: number
  scoreUsed: number
  scoreOff: number
  /** Paid with the shopping card. */
  cardOff?: number
  total: number
}

/** An order comes from stores, or from merchants. */
const shopOf = ({ storeId, mchId }: PricedLine) => storeId ?? mchId

/** What each shop's part of an order costs: what was taken off is shared by what their goods cost. */
export function byShop(price: Price) {
  const shops = [...new Set(price.lines.map(shopOf))]
  let { couponOff, scoreUsed, cardOff = 0 } = price
  return shops.map((shopId, index) => {
    const lines = price.lines.filter((line) => shopOf(line) === shopId)
    const goods = lines.reduce((sum, line) => sum + line.price * line.count, 0)
    const isLast = index === shops.length - 1
    const share = (whole: number, left: number) =>
      isLast ? left : Math.floor((whole * goods) / (price.goods || 1))
    const part = {
      couponOff: share(price.couponOff, couponOff),
      scoreUsed: share(price.scoreUsed, scoreUsed),
      cardOff: share(price.cardOff ?? 0, cardOff),
      shipping: index === 0 ? price.shipping : 0,
    }
    couponOff -= part.couponOff
    scoreUsed -= part.scoreUsed
    cardOff -= part.cardOff
    const scoreOff = part.scoreUsed * centsPerPoint
    const total = goods + part.shipping - part.couponOff - scoreOff - part.cardOff
    return { shopId, price: { lines, goods, ...part, scoreOff, total } satisfies Price }
  })
}
