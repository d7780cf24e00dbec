/*
 * Answers an agent's weekly rewards, which are a fixed share of what the team bought in each week.
 * One shared reward calculation supplies both the summary and the paged records, so the two rest
 * on the same weeks and rate.
 */
import { agentFourApi, RewardFilter } from '@/routes/customAddons/AgentFour/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons/AgentFour/index', {}, { title: '业绩奖励', as: 'promoter' })
sample('/customAddons/AgentFour/index', { type: 'AchievementB' }, { as: 'promoter' })

/** In per cent. */
const rate = 4
const reward = rewards(teamWeeksOf, ({ cents }) => perCent(cents, rate))

answer(agentFourApi.summary, (_, visit) => {
  const { unsettled, settled, total } = reward.sums(visit)
  return { not_settlement_income: unsettled, settlemented_income: settled, all_income: total }
})

answer(agentFourApi.rewards, ({ type, ...page }, visit) => {
  const weeks = teamWeeksOf(visit)
  // Adds up all team weeks, whatever filter is chosen. Asked for a week's start it leaves that
  // week out, and asked for its end it includes it.
  const boughtBefore = (time: number) =>
    sumOf(
      weeks.filter(({ startsAt }) => startsAt < time),
      ({ cents }) => cents,
    )
  // A week still running is dated now instead of at its end, in seconds.
  return paged(
    reward.records(visit, type, RewardFilter).map((week) => ({
      id: week.no,
      achievement_sum: week.price,
      award_money: week.amount,
      total_achievement_sum: priceText(boughtBefore(week.startsAt)),
      award_proportion: rate,
      total_achievement: priceText(boughtBefore(week.endsAt)),
      created_at: Math.floor(Math.min(week.endsAt, visit.now) / 1000),
      is_settlement: Number(week.isSettled),
    })),
    page,
  )
})
