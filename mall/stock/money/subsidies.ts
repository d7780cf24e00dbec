import type { Visit } from '../../engine'
import { catalogue } from '../goods/goods'
import { orders } from '../orders/orders'
import type { PricedLine } from '../orders/orderParts'
import { perCent, sumOf } from '../people/teamOrders'

/** What the mall adds for grain and oil, as its farmers' programme has it. */
export const subsidyPercent = 5

const subsidisedIn = (lines: readonly PricedLine[], visit: Visit) => {
  const grain = visit.of(catalogue).categories.find(({ name }) => name === '粮油')
  const ids = visit
    .of(catalogue)
    .search({ categoryId: grain?.id })
    .map(({ id }) => id)
  return lines.filter(({ goodsId }) => ids.includes(goodsId))
}

export const isSubsidised = (lines: readonly PricedLine[], visit: Visit) =>
  subsidisedIn(lines, visit).length > 0

/** For what who calls has paid, newest first; the money comes once the goods have arrived. */
export const subsidiesOf = (visit: Visit) =>
  visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .map((order) => {
      const lines = subsidisedIn(order.price.lines, visit)
      const cents = sumOf(lines, ({ price, count }) => price * count)
      return { order, lines, cents, subsidy: perCent(cents, subsidyPercent), isPaid: order.receivedAt > 0 }
    })
    .filter(({ lines }) => lines.length)
