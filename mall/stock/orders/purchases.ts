import type { Visit } from '../../engine'
import { orders } from './orders'
import { people } from '../people/people'
import { goodsIn, teamOrders, type TeamOrder } from '../people/teamOrders'

export type Purchase = Pick<TeamOrder, 'no' | 'goods' | 'cents' | 'at'> & {
  buyer: Pick<TeamOrder['buyer'], 'nickname' | 'avatar_url' | 'mobile'>
}

/** What has been bought in the mall lately, newest first: what a person buys here is soon among it. */
export function latestPurchases(visit: Visit): Purchase[] {
  const own = visit.of(orders).all.flatMap(({ no, userId, price, paidAt, isExample }) => {
    const buyer = visit.of(people).byId(userId)
    const goods = goodsIn(price.lines)
    return buyer && paidAt && !isExample ? [{ no, buyer, goods, cents: price.total, at: paidAt }] : []
  })
  return [...own, ...visit.of(teamOrders)].sort((a, b) => b.at - a.at)
}
