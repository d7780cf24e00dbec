/*
 * Pays a member a share of each team order and shows it as a summary and as a list. Both answers
 * read the same rewards ledger, so the sums and the rows rest on the same orders.
 */
import { listRewardApi } from '@/routes/customAddons2/ListReward/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { teamOf } from '../../stock/people/customers'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons2/ListReward/index', {}, { title: '见单奖励', as: 'promoter' })

/**
 * Two per cent of the price: an order of 20000 cents brings 400.
 */
const reward = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 2))

answer(listRewardApi.summary, (_, visit) => {
  const { unsettled, settled } = reward.sums(visit)
  const { user_id, nickname, avatar_url } = visit.user
  return {
    user_id,
    nickname,
    avatar_url,
    created_at: '2026-08-01 10:00:00',
    team_num: teamOf(visit).length,
    frozen_commission: unsettled,
    commission: settled,
  }
})

// No status is passed to records, so the rows are not narrowed by it; instead each carries its
// own, 1 for settled and 0 for not yet settled.
answer(listRewardApi.rewards, (page, visit) =>
  paged(
    reward.records(visit).map((order) => ({
      commission: order.amount,
      orderUser: order.buyer,
      order_time: order.time,
      goods_name: order.goods_name,
      pay_money: order.price,
      order_no: order.no,
      status: Number(order.isSettled),
    })),
    page,
  ),
)
