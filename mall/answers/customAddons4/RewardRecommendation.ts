import { rewardRecommendationApi, SettlementStatus } from '@/routes/customAddons4/RewardRecommendation/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { sumOf, teamOrdersOf } from '../../stock/teamOrders'
import type { TeamOrder } from '../../stock/teamOrders'

sample('/customAddons4/RewardRecommendation/index', {}, { title: '推荐奖励' })

const mostPoints = 100
const points = ({ cents }: TeamOrder) => Math.min(mostPoints, Math.floor(cents / 500))

answer(rewardRecommendationApi.getUserInfo, (_, visit) => {
  const orders = teamOrdersOf(visit)
  return {
    unsettled_score: sumOf(
      orders.filter(({ isSettled }) => !isSettled),
      points,
    ),
    score: sumOf(
      orders.filter(({ isSettled }) => isSettled),
      points,
    ),
    max_price: mostPoints,
  }
})

answer(rewardRecommendationApi.getListData, ({ settlement_status, ...page }, visit) => {
  const isSettled = Number(settlement_status) === SettlementStatus.settled
  const orders = teamOrdersOf(visit).filter((order) => order.isSettled === isSettled)
  return paged(
    orders.map((order) => ({
      order_no: order.no,
      score: points(order),
      user: order.buyer,
      order: {
        goods_price: priceText(order.cents),
        created_at: Math.floor(order.at / 1000),
        detail: order.goods,
      },
    })),
    page,
  )
})
