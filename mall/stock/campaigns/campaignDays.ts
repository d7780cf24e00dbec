import { dayMs, midnightOf } from '../../engine/format'
import { shelfOf, type Goods } from '../goods/goods'

export const stationery = 7
const clothes = 4
const outdoor = 9
/** Their campaigns last a day and come every other one: at midnight those of one begin, and those of the other end. */
const inTurns = [clothes, outdoor]

/** From when to when the campaigns of a goods run; most have begun days ago. */
export function campaignDays(goods: Goods, now: number) {
  const today = midnightOf(now)
  const turn = inTurns.indexOf(shelfOf(goods))
  if (turn < 0) return { from: today - 2 * dayMs, to: today + 5 * dayMs }
  const from = today + ((Math.round(today / dayMs) + turn) % 2) * dayMs
  return { from, to: from + dayMs }
}

export const isComing = (goods: Goods, now: number) => campaignDays(goods, now).from > now
