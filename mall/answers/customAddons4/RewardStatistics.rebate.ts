/*
 * Derives rebate statistics from team orders, without storing anything. Returned orders are set
 * apart first and appear in the expired list; the others are split among the programmes by buyer
 * and by whether they are settled. From these groups come the totals for each programme and the
 * rows for its single orders, both using the programme's rate and coupons.
 */
import { ListType, rewardStatisticsApi } from '@/routes/customAddons4/RewardStatistics/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { shownGoods, perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons4/RewardStatistics/index', {}, { title: '奖励统计' })
sample('/customAddons4/RewardStatistics/relatedOrders', { rId: 1 })
sample('/customAddons4/RewardStatistics/RewardDetails', { current: 0, rId: 2 })
sample('/customAddons4/RewardStatistics/RewardDetails', { current: 1, rId: 1 })

const programmes = [
  { id: 1, title: '好友拼单返利', rate: 6, coupons: 2 },
  { id: 2, title: '复购返利', rate: 4, coupons: 0 },
]
type Programme = (typeof programmes)[number]

/** Now and then goods come back. */
const isReturned = ({ no }: TeamOrder) => Number(no.slice(-2)) % 7 === 0
/**
 * Gives each buyer to exactly one programme: with two of them, buyer 4 has remainder 0 and falls
 * to id 1, buyer 5 to id 2. This needs ids that run from 1 without gaps, and adding a programme
 * moves buyers between the existing ones.
 */
const isOf = ({ id }: Programme, { buyer }: TeamOrder) => buyer.id % programmes.length === id - 1

function ordersOf(visit: Visit, programme: Programme, isSettled: boolean) {
  // A return outweighs settling: such an order is missing from both the settled and the unsettled
  // group, so it earns nothing.
  return teamOrdersOf(visit).filter(
    (order) => !isReturned(order) && order.isSettled === isSettled && isOf(programme, order),
  )
}

const coupons = ({ coupons: num }: Programme) => (num ? [{ name: '满100减10元券', num }] : undefined)

function rewardsOf(visit: Visit, isSettled: boolean) {
  // Programmes without orders drop out, so the unsettled count given by getUserInfo is one of
  // programmes, not of orders. The commission is taken per order and then summed, as in the detail
  // rows: three orders of 10000 cents at 6 percent make 600 each, 1800 together, and with two
  // coupons an order, six coupons.
  return programmes
    .map((programme) => ({ programme, orders: ordersOf(visit, programme, isSettled) }))
    .filter(({ orders }) => orders.length)
    .map(({ programme, orders }) => ({
      id: programme.id,
      title: programme.title,
      un_settled_count: isSettled ? 0 : orders.length,
      summary: [
        { name: '佣金', value: priceText(sumOf(orders, ({ cents }) => perCent(cents, programme.rate))) },
        ...(programme.coupons ? [{ name: '优惠券', value: `${programme.coupons * orders.length}张` }] : []),
      ],
    }))
}

function detailsOf(visit: Visit, rewardId: number, isSettled: boolean) {
  const programme = programmes.find(({ id }) => id === rewardId)
  // An unknown id gives an empty page instead of an error.
  if (!programme) return []
  return ordersOf(visit, programme, isSettled).map((order) => ({
    ...orderRow(order),
    summary: {
      commission: priceText(perCent(order.cents, programme.rate)),
      coupon: coupons(programme),
      total_coupon_num: programme.coupons,
    },
    unfreeze_remark: isSettled ? '订单已过售后期' : undefined,
  }))
}

function orderRow({ no, seconds, buyer, goods }: TeamOrder) {
  return { order: { order_no: no, created_at: seconds, user: buyer, detail: shownGoods({ goods }) } }
}

answer(rewardStatisticsApi.getUserInfo, (_, visit) => ({
  un_settlement_count: rewardsOf(visit, false).length,
}))
answer(rewardStatisticsApi.getUnSettlementList, (page, visit) => paged(rewardsOf(visit, false), page))
answer(rewardStatisticsApi.getRewardList, (page, visit) => paged(rewardsOf(visit, true), page))
answer(rewardStatisticsApi.getExpiredList, (page, visit) =>
  paged(teamOrdersOf(visit).filter(isReturned).map(orderRow), page),
)
answer(rewardStatisticsApi.getUnSettlementOrderList, ({ r_id, list_type, ...page }, visit) => {
  // The plain order list gets the order alone; other list types keep the commission and coupons
  // too.
  const rows = detailsOf(visit, r_id, false)
  return paged(list_type === ListType.orders ? rows.map(({ order }) => ({ order })) : rows, page)
})
answer(rewardStatisticsApi.getRewardOrderList, ({ r_id, ...page }, visit) =>
  paged(detailsOf(visit, r_id, true), page),
)
