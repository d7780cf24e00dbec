/*
 * Shows what a specialty store earns: a subsidy on the team's weeks and a reward on its single
 * orders. Both are built by the rewards helper from a source and a rate, and then offer sums for
 * the info page and records for the lists. Because a list and its totals come from the same
 * object, they follow the same rate. The performance list is separate and adds up the orders of
 * customers directly.
 */
import { specialtyStoreApi } from '@/routes/plugins6/SpecialtyStore/api'
import { answer, refuse } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { levelIn } from '../../stock/people/levelRights'
import { rewards } from '../../stock/money/rewards'
import { hasTeam, perCent, sumOf, teamOrdersOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins6/SpecialtyStore/index', {}, { as: 'promoter' })
sample('/plugins6/SpecialtyStore/index', { tabIndex: 1 }, { as: 'promoter' })
sample('/plugins6/SpecialtyStore/performance', {}, { as: 'promoter' })

/** In per cent of what the stores' teams have bought in a week. */
const subsidyRate = 3
/**
 * One record per week at 3 percent, so 20000 cents bought in a week bring 600.
 */
const subsidy = rewards(teamWeeksOf, ({ cents }) => perCent(cents, subsidyRate))
/**
 * One record per order at 4 percent, so an order of 5000 cents brings 200.
 */
const reward = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 4))

answer(specialtyStoreApi.info, (_, visit) => {
  // Stands before anything is summed, so a user without a team gets the refusal instead of
  // accounts full of zeros.
  if (!hasTeam(visit)) refuse('您还没有开通专卖店')
  const { nickname, user_id, avatar_url } = visit.user
  // The keys are the labels on the page, and their order here is the order of the tiles.
  const accounts = {
    门店补贴: subsidy.sums(visit).settled,
    待结补贴: subsidy.sums(visit).unsettled,
    订单奖励: reward.sums(visit).settled,
    待结奖励: reward.sums(visit).unsettled,
  }
  return {
    nickname,
    user_id,
    avatar_url,
    level_name: levelIn('SpecialtyStore'),
    accountList: Object.entries(accounts).map(([text, price]) => ({ text, price, company: '元' })),
  }
})

// A week still running ends in the future, so its time is capped at now; the division turns
// milliseconds into seconds. bonus_num is made up from the week number and runs from 3 to 6: week
// 6 gives 3 + 2 = 5.
answer(specialtyStoreApi.subsidies, (page, visit) =>
  paged(
    subsidy.records(visit).map((week) => ({
      achievement: week.price,
      store_subsidy_radio: `${subsidyRate}%`,
      bonus_money: week.amount,
      bonus_num: 3 + (week.no % 4),
      created_at: Math.floor(Math.min(week.endsAt, visit.now) / 1000),
      is_settlement: Number(week.isSettled),
    })),
    page,
  ),
)

answer(specialtyStoreApi.rewards, (page, visit) =>
  paged(
    reward.records(visit).map((order) => ({
      order_no: order.no,
      order_money: order.price,
      money: order.amount,
      created_at: order.seconds,
      status: order.status_text,
      status_type: Number(order.isSettled),
    })),
    page,
  ),
)

// Customers without orders are dropped before paging, so they leave no gaps in the pages. team_num
// is made up from the id, from 1 to 5: id 7 gives 3.
answer(specialtyStoreApi.performance, (page, visit) =>
  paged(
    customersOf(visit, 1)
      .filter(({ orders }) => orders.length)
      .map(({ id, orders }) => ({
        achievement: priceText(sumOf(orders, ({ cents }) => cents)),
        team_num: 1 + (id % 5),
      })),
    page,
  ),
)
