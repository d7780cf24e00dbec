/*
 * Answers the reward page's totals and its list from one shared `reward` calculation over the
 * team's orders, so both use the same rate.
 */
import { differenceRewardApi } from '@/routes/customAddons/PoorAward/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/PoorAward/index', {}, { title: '极差奖励', as: 'promoter' })

/** In per cent. */
const ratio = 4
/**
 * Works in cents: an order of 20000 cents earns 800. The same `ratio` is sent with each row of the
 * list.
 */
const reward = rewards(teamOrdersOf, ({ cents }) => perCent(cents, ratio))

answer(differenceRewardApi.totals, (_, visit) => {
  const { settled, unsettled } = reward.sums(visit)
  return { settled, unsettled }
})

// Rows are numbered before paging, so ids run on from page to page.
answer(differenceRewardApi.rewards, ({ settlement_status, ...page }, visit) =>
  paged(
    reward.records(visit, settlement_status, { settled: 1, unsettled: 0 }).map((order, index) => ({
      id: index + 1,
      order_no: order.no,
      order_money: order.price,
      money: order.amount,
      ratio,
      user: order.buyer,
      created_at: order.seconds,
    })),
    page,
  ),
)
