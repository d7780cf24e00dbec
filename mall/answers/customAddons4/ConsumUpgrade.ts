/*
 * Answers the two requests of the consumption upgrade page: a member's total of units and the
 * paged orders behind it. Orders come from the member or from their first or second tier of
 * customers, and marketOf brings them into one shape with a unit count and a settled flag. Both
 * answers build on marketOf, so total and list share one rule for what counts.
 */
import { consumUpgradeApi, countsLater, CountStatus, Market } from '@/routes/customAddons4/ConsumUpgrade/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { orders } from '../../stock/orders/orders'
import { sumOf } from '../../stock/people/teamOrders'

sample('/customAddons4/ConsumUpgrade/index', {}, { title: '消费升级' })

/**
 * An order earns one unit for each full 5000 cents, and the rest is dropped: 12,900 cents give 2
 * units, 4,999 give none.
 */
const centsOfUnit = 5000
/**
 * Compared strictly, so an order exactly 14 days old is still waiting.
 */
const countsAfter = 14 * dayMs

function ownOrders(visit: Visit) {
  return visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .map(({ no, price, paidAt }) => ({
      no,
      nickname: visit.user.nickname,
      goods: price.lines.map(({ name, count }) => ({ goods_name: name, num: count })),
      cents: price.total,
      at: paidAt,
    }))
}

const ordersOfTier = (visit: Visit, tier: 1 | 2) =>
  customersOf(visit, tier).flatMap(({ nickname, orders: bought }) =>
    bought.map((order) => ({ ...order, nickname })),
  )

const markets: Record<number, (visit: Visit) => ReturnType<typeof ownOrders>> = {
  [Market.self]: ownOrders,
  [Market.direct]: (visit) => ordersOfTier(visit, 1),
  [Market.indirect]: (visit) => ordersOfTier(visit, 2),
}

/** The orders of one market, newest first. */
function marketOf(visit: Visit, market: number) {
  // A market number without an entry gives an empty list instead of failing.
  return (markets[market]?.(visit) ?? [])
    .map((order) => ({
      ...order,
      count: Math.floor(order.cents / centsOfUnit),
      isCounted: visit.now - order.at > countsAfter,
    }))
    .sort((one, other) => other.at - one.at)
}

answer(consumUpgradeApi.getUserInfo, (_, visit) => ({
  custom_system: { title: '消费升级', member_total_calc_count: '累计升级值' },
  total_num: sumOf(
    Object.values(Market)
      .flatMap((market) => marketOf(visit, market))
      .filter(({ isCounted }) => isCounted),
    ({ count }) => count,
  ),
  statistics_type: countsLater,
}))

// Both counts at the end cover the whole tab, before status filter and paging. Any status other
// than counted asks for the waiting orders.
answer(consumUpgradeApi.getList, ({ tab, statistics_status, ...page }, visit) => {
  const all = marketOf(visit, tab)
  const settled = all.filter(({ isCounted }) => isCounted)
  const isAsked = statistics_status === CountStatus.counted
  return {
    ...paged(
      all
        .filter(({ isCounted }) => isCounted === isAsked)
        .map(({ no, nickname, goods, cents, count, at, isCounted }) => ({
          order_no: no,
          goods_name: goods.map(({ goods_name }) => goods_name).join('、'),
          goods_num: sumOf(goods, ({ num }) => num),
          nickname,
          original_goods_price: priceText(cents),
          goods_price: priceText(cents),
          compute_num: count,
          order_time_text: timeText(at),
          order_status_text: isCounted ? '已完成' : '已支付',
        })),
      page,
    ),
    settled_num: settled.length,
    unsettled_num: all.length - settled.length,
  }
})
