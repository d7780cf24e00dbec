/*
 * Shows a member the commission on team orders, as sums and as a paged list. Both come from the
 * same reward object, so the amounts in the list and the settled and unsettled sums follow one
 * rate.
 */
import { numberRewardsApi } from '@/routes/customAddons2/NumberRewards/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons2/NumberRewards/numberRewards', {}, { title: '佣金奖励' })

/**
 * The reward is worked out from the order's cents at 6 per cent, so an order of 10,000 cents
 * brings 600.
 */
const reward = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 6))

answer(numberRewardsApi.getNumberRewards, (_, visit) => {
  const { settled, unsettled, total } = reward.sums(visit)
  return { frozen_commission: unsettled, commission: settled, total_commission: total }
})

answer(numberRewardsApi.getNumberRewardsList, ({ status, ...page }, visit) =>
  paged(
    reward.records(visit, status, { settled: 'settled', unsettled: 'unsettled' }).map((order) => ({
      orderUser: {
        ...order.buyer,
        mobile: order.mobile,
        level_text: order.level_name,
      },
      settlement_status: Number(order.isSettled),
      settlement_status_text: order.status_text,
      order_no: order.no,
      orderDetail: { goods_price: order.price },
      money: order.amount,
      order: { pay_time_text: order.time },
    })),
    page,
  ),
)
