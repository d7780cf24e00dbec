/*
 * Shows how a member's team purchases score points and how each week's points decide a place and a
 * share of a fixed pool. Two reward ledgers are built on the same point rule: cycles has a record
 * per team week, scores one per team order. The summary takes the running week for the current
 * place and the settled sum from cycles.
 */
import { exclusivePoolApi, individual, SettlementFilter } from '@/routes/customAddons4/ExclusivePool/api'
import { answer } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import {
  perCent,
  teamOrdersOf,
  teamWeeksOf,
  type TeamOrder,
  type TeamWeek,
} from '../../stock/people/teamOrders'
import { briefly } from '../../stock/people/people'

sample('/customAddons4/ExclusivePool/index', {}, { title: '专属池分红' })

const poolCents = 500_000
const lastRewarded = 10
/** A point for each ten yuan. */
const pointsOf = ({ cents }: Pick<TeamOrder, 'cents'>) => Math.floor(cents / 1000)
/** The more was bought, the higher the place. */
const rankOf = (week: TeamWeek) => Math.max(1, 24 - Math.floor(pointsOf(week) / 8))

/**
 * A week of 120,000 cents has 120 points and place 24 - 15 = 9, which earns 11 - 9 = 2 per cent.
 * Place 10 is the last to earn, with 1.
 */
const cycles = rewards(teamWeeksOf, (week) =>
  rankOf(week) <= lastRewarded ? perCent(poolCents, 11 - rankOf(week)) : 0,
)
const scores = rewards(teamOrdersOf, pointsOf, Number)

answer(exclusivePoolApi.summary, (_, visit) => {
  const [running] = teamWeeksOf(visit)
  // Stays undefined without a week, and from_reward is then 0. Otherwise each place costs 8
  // points, as in rankOf: place 13 shows 3 * 8 = 24.
  const rank = running && rankOf(running)
  return {
    type: individual,
    individual_text: '个人专属池',
    merchant_text: '商家专属池',
    rank,
    total_reward_money: cycles.sums(visit).settled,
    from_reward: rank && rank > lastRewarded ? (rank - lastRewarded) * 8 : 0,
  }
})

answer(exclusivePoolApi.cycles, ({ settlement_status, ...page }, visit) =>
  paged(
    cycles.records(visit, settlement_status, SettlementFilter).map((week) => ({
      grant: { end_time: Math.floor(week.endsAt / 1000), total_award_money: priceText(poolCents) },
      total_service_charge: pointsOf(week),
      rank: rankOf(week),
      reward: week.isSettled && Number(week.amount) ? week.amount : undefined,
      is_settlement: Number(week.isSettled),
    })),
    page,
  ),
)

answer(exclusivePoolApi.scores, ({ settlement_status, ...page }, visit) => {
  const weeks = teamWeeksOf(visit)
  return paged(
    scores.records(visit, settlement_status, SettlementFilter).map((order) => {
      // Takes the first week that began by the time of the order. This is right only while weeks
      // come newest first; in the other order old weeks would claim later purchases.
      const week = weeks.find(({ startsAt }) => order.at >= startsAt)
      return {
        grant: week && {
          settlement_period: `${dayText(week.startsAt)} 至 ${dayText(week.endsAt)}`,
          end_time: Math.floor(week.endsAt / 1000),
        },
        storeOrder: { order_no: order.no },
        user: order.buyer,
        rewardUser: briefly({ ...visit.user, id: visit.user.user_id }),
        service_charge: order.amount,
        is_settlement: Number(order.isSettled),
      }
    }),
    page,
  )
})
