/*
 * Limits how often somebody may buy goods at the campaign's price: one purchase is free to all,
 * `countShare` adds one per share, and `goesLeft` takes off the orders already made. Only the
 * shares are stored here; purchases are read from the orders.
 */
import { slice, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import type { Goods } from '../goods/goods'
import { salePrice } from '../goods/goodsReplies'
import { orders } from '../orders/orders'

export const fissionKind = 'SuperFission'

/** How often people have shared a campaign's goods. */
const shares = slice(() => new Map<string, number>())
/**
 * Shares are counted per person and goods, so sharing one goods earns nothing for another.
 */
const shareKey = ({ guest }: Visit, goodsId: number) => `${guest?.user_id}:${goodsId}`

export function countShare(visit: Visit, goodsId: number) {
  const key = shareKey(visit, goodsId)
  visit.of(shares).set(key, (visit.of(shares).get(key) ?? 0) + 1)
}

/** Everybody may buy once; each share is worth another go. */
export function goesLeft(visit: Visit, goodsId: number) {
  const bought = visit
    .of(orders)
    .ofUser(visit.guest?.user_id ?? 0)
    .filter(
      ({ marketingType, price }) => marketingType === fissionKind && price.lines[0]?.goodsId === goodsId,
    )
  // Two shares and one order leave 1 + 2 - 1 = 2.
  return Math.max(0, 1 + (visit.of(shares).get(shareKey(visit, goodsId)) ?? 0) - bought.length)
}

export function fissionGoods({ id, name, subtitle, gallery, price }: Goods, visit: Visit) {
  return {
    goods_id: id,
    activity_price: priceText(salePrice(price, visit.guest, fissionKind)),
    activity_num: goesLeft(visit, id),
    goods: { id, goods_name: name, subtitle, cover_pic: gallery[0] },
  }
}
