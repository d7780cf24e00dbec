/*
 * Answers the pages on points for recommending the shop: the two sums and a paged list of rewarded
 * orders. Both come from one rewards object over the team orders, so they share a single rule for
 * the points.
 */
import { rewardRecommendationApi, SettlementStatus } from '@/routes/customAddons4/RewardRecommendation/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { shownGoods, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons4/RewardRecommendation/index', {}, { title: '推荐奖励' })

const mostPoints = 100
/**
 * One point for each full 5.00 of the order, up to the cap: 12345 cents give 24, 499 give none,
 * and from 50000 on it stays at 100.
 */
const points = rewards(teamOrdersOf, ({ cents }) => Math.min(mostPoints, Math.floor(cents / 500)), Number)

answer(rewardRecommendationApi.getUserInfo, (_, visit) => {
  const { settled, unsettled } = points.sums(visit)
  return { unsettled_score: unsettled, score: settled, max_price: mostPoints }
})

answer(rewardRecommendationApi.getListData, ({ settlement_status, ...page }, visit) => {
  // The API's word is pending, while records is given its codes under the names settled and
  // unsettled.
  const { settled, pending: unsettled } = SettlementStatus
  return paged(
    points.records(visit, settlement_status, { settled, unsettled }).map((order) => ({
      order_no: order.no,
      score: order.amount,
      user: order.buyer,
      order: { goods_price: order.price, created_at: order.seconds, detail: shownGoods(order) },
    })),
    page,
  )
})
