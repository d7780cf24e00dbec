/*
 * Answers the gratitude income of a member, earned on the orders of the team. The sums and the
 * paged list come from one calculation, so they rest on the same orders, and the visit passed in
 * decides whose team counts.
 */
import { agentGratitudeApi, IncomeFilter } from '@/routes/customAddons/AgentGratitude/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { hasTeam, perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/AgentGratitude/index', {}, { title: '感恩收入', as: 'promoter' })
sample('/customAddons/AgentGratitude/index', {}, { as: 'newcomer' })

/**
 * One per cent of each order, worked out per order and not on the total.
 */
const income = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 1))

answer(agentGratitudeApi.info, (_, visit) => {
  const { settled, unsettled, total } = income.sums(visit)
  // The feature shows as enabled only for members with a team.
  return {
    is_enable: Number(hasTeam(visit)),
    settled_money: settled,
    unsettled_money: unsettled,
    total_money: total,
  }
})

answer(agentGratitudeApi.incomes, ({ type, ...page }, visit) =>
  paged(
    income.records(visit, type, IncomeFilter).map((order) => ({
      user: order.buyer,
      created_at: order.seconds,
      goods_name: order.goods_name,
      goods_price: order.price,
      money: order.amount,
      order_no: order.no,
      award_name: '感恩奖',
    })),
    page,
  ),
)
