import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { PickedGroup, PickedLine } from './api'

/** Lines without a usable number stand at 0. */
const placeOf = ({ sort }: PickedLine) => (Number.isFinite(Number(sort)) ? Number(sort) : 0)
const firstPlace = (lines: PickedLine[]) => Math.min(Number.MAX_SAFE_INTEGER, ...lines.map(placeOf))

/** What a group of goods holds, in the mall's order; lines with the same place follow the goods whose first line is first. */
const linesOf = ({ goods }: PickedGroup) =>
  Object.values(goods ?? {})
    .map(({ goods_details }) => goods_details ?? [])
    .sort((one, other) => firstPlace(one) - firstPlace(other))
    .flat()
    .sort((one, other) => placeOf(one) - placeOf(other))
    .map(({ pic_url, goods_name, goods_price, num }) => ({ pic_url, goods_name, price: goods_price, num }))

/** What is picked up, from a preview that may have no list of it. */
export const pickedLines = (groups: PickedGroup[] | undefined): OrderLine[] =>
  Array.isArray(groups) ? groups.flatMap(linesOf) : []
