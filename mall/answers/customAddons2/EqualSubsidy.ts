/*
 * Shows the same team orders as two rewards side by side, a commission in money and a score in
 * points. Each has its own rewards ledger, which supplies the settled and unsettled sums. The list
 * walks the commission ledger alone and works out the points again for each row.
 */
import { equalSubsidyApi, SettleFilter } from '@/routes/customAddons2/EqualSubsidy/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons2/EqualSubsidy/index', {}, { title: '平级补贴' })

const commission = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 5))
/**
 * One point for each full 1000 cents, the rest dropped: an order of 25990 cents brings 25 points.
 */
const points = ({ cents }: TeamOrder) => Math.floor(cents / 1000)
const score = rewards(teamOrdersOf, points, Number)

answer(equalSubsidyApi.getEqualInfo, (_, visit) => ({
  total_commission: commission.sums(visit).settled,
  total_score: score.sums(visit).settled,
  total_digital: '0.00',
  total_unsettle_commission: commission.sums(visit).unsettled,
  total_unsettle_score: score.sums(visit).unsettled,
  total_unsettle_digital: '0.00',
}))

// settle_status is taken out of the query before paging, because it selects the records while the
// remaining fields select the page.
answer(equalSubsidyApi.getEqualList, ({ settle_status, ...page }, visit) =>
  paged(
    commission.records(visit, settle_status, SettleFilter).map((order) => ({
      order_no: order.no,
      settle_status: Number(order.isSettled),
      settle_status_text: order.status_text,
      commission: order.amount,
      score: points(order),
      digital: '0.00',
      reward_type_text: order.level_name,
      source_text: `${order.buyer.nickname}的订单`,
      created_at: order.seconds,
    })),
    page,
  ),
)
