import type { CartGroup } from '@/utils/api/records/cart'
import { GoodsType } from '@/utils/api/records/goods'
import type { ReportGoods } from './api'

/** Booked for a day and a place: these never go into a cart. */
export const isReserved = ({ goods_type }: ReportGoods) => goods_type === GoodsType.reservation

/** Where the goods lie in the cart. */
export function cartLineOf({ goods_attr_id }: ReportGoods, groups: readonly CartGroup[] = []) {
  return groups.flatMap(({ list }) => list).find(({ attr_id }) => attr_id === goods_attr_id)
}

/** What one tap puts into the cart: one of each, also of those that are recommended twice. */
export function cartPieces(goods: readonly ReportGoods[]) {
  const buyable = goods.filter((one) => !isReserved(one) && one.goods_id && one.goods_attr_id)
  const pieces = buyable.map(({ goods_id, goods_attr_id: attr_id }) => ({ goods_id, attr_id, num: 1 }))
  return [...new Map(pieces.map((piece) => [piece.attr_id, piece])).values()]
}
