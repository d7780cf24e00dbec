import type { Visit } from '../../engine'
import { orders } from './orders'
import { people } from '../people/people'
import { buyerOf, goodsIn, teamOrders, type TeamOrder } from '../people/teamOrders'

export type Purchase = Pick<TeamOrder, 'no' | 'buyer' | 'mobile' | 'goods' | 'cents' | 'at'>

/** What has been bought in the mall lately, newest first: what a person buys here is soon among it. */
export function latestPurchases(visit: Visit): Purchase[] {
  const own = visit.of(orders).all.flatMap(({ no, userId, price, paidAt, isExample }) => {
    const person = visit.of(people).byId(userId)
    const goods = goodsIn(price.lines)
    return person && paidAt && !isExample
      ? [{ no, ...buyerOf(person), goods, cents: price.total, at: paidAt }]
      : []
  })
  return [...own, ...visit.of(teamOrders)].sort((a, b) => b.at - a.at)
}
