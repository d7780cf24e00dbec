import { slice, type Mall } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import type { Bill } from '../money/bills'
import { addresses } from '../people/addresses'
import { orders, type Order } from './orders'
import { demoPeople, people } from '../people/people'

/** What happened to the orders of the past, after how long. */
const pasts: {
  days: number
  paid?: boolean
  received?: boolean
  commented?: boolean
  cancelled?: boolean
}[] = [
  { days: 40, cancelled: true },
  { days: 26, paid: true, received: true, commented: true },
  { days: 11, paid: true, received: true },
  { days: 2, paid: true },
  { days: 0, paid: true },
  { days: 0 },
]

/** The orders of an add-on that sells the mall's goods. It starts with an example in each state. */
export function kindOrders(marketingType: string, firstId: number, goodsIds: readonly number[]) {
  function seed(mall: Mall) {
    const shopper = mall.of(people).byId(demoPeople.shopper.user_id)
    const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
    if (!shopper) return
    for (const [index, { days, paid, received, commented, cancelled }] of pasts.entries()) {
      const goods_id = goodsIds[index % goodsIds.length]
      const data = { goods_id, num: 1, address_id: address?.id, marketing_type: marketingType }
      const { order, trade } = mall.of(orders).create(shopper, data, 'buy_now')
      // The same at each start: samples lead to them.
      const id = firstId + index
      // What somebody has just bought stands above the examples.
      const createdAt = mall.now() - Math.max(days * dayMs, 5 * minuteMs)
      const paidAt = paid ? (days ? createdAt : mall.now()) : 0
      Object.assign(trade, { id, orderIds: [id], paidAt } satisfies Partial<Bill>)
      Object.assign(order, {
        id,
        isExample: true,
        createdAt,
        paidAt,
        ...(received && { receivedAt: createdAt + 3 * dayMs }),
        ...(commented && { commentedAt: createdAt + 4 * dayMs }),
        ...(cancelled && { cancelledAt: createdAt + minuteMs }),
      } satisfies Partial<Order>)
    }
  }
  return slice((mall) => {
    seed(mall)
    return {
      ofUser: (userId: number) =>
        mall
          .of(orders)
          .ofUser(userId)
          .filter((order) => order.marketingType === marketingType),
    }
  })
}
