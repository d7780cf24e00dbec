import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { PickedGoods } from './api'

type Line = PickedGoods['goods_details'][number]

/** Lines without a usable number stand at 0. */
const placeOf = ({ sort }: Line) => (Number.isFinite(Number(sort)) ? Number(sort) : 0)
const firstPlace = ({ goods_details }: PickedGoods) =>
  Math.min(Number.MAX_SAFE_INTEGER, ...goods_details.map(placeOf))

/** What a group of goods holds, in the mall's order; lines with the same place follow the goods whose first line is first. */
export function pickedLines(goods: Record<string, PickedGoods>): OrderLine[] {
  return Object.values(goods)
    .sort((one, other) => firstPlace(one) - firstPlace(other))
    .flatMap(({ goods_details }) => goods_details)
    .sort((one, other) => placeOf(one) - placeOf(other))
    .map(({ pic_url, goods_name, goods_price, num }) => ({ pic_url, goods_name, price: goods_price, num }))
}
