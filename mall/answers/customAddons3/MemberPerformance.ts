/*
 * Answers three calls about a bonus on a member's weekly team sales: the totals, the log by week,
 * and the buyers behind one week. Totals and log are read from the one `awards` object built here,
 * while the breakdown goes back to `teamWeeksOf`. A week's `no` ties them together: the log sends
 * it out as `grant_id`, and the breakdown takes it back to find the week.
 */
import { memberPerformanceApi, SettlementStatus } from '@/routes/customAddons3/MemberPerformance/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { contributorsOf, isFoundBy } from '../../stock/people/customers'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons3/MemberPerformance/index', {}, { title: '会员业绩奖励' })
sample('/customAddons3/MemberPerformance/groupList', { id: 50 })

const rate = 5
/**
 * The log sends the same `rate` as `award_proportion`, so the percentage on show follows the one
 * used in the sum.
 */
const awards = rewards(teamWeeksOf, ({ cents }) => perCent(cents, rate))

answer(memberPerformanceApi.getUserData, (_, visit) => {
  const { total, unsettled, settled } = awards.sums(visit)
  return {
    total_settle_money: `${total}元`,
    frozen_settle_money: `${unsettled}元`,
    settle_money: `${settled}元`,
    settle_time: '每周',
  }
})

answer(memberPerformanceApi.getAwardLog, ({ is_settlement, ...page }, visit) =>
  paged(
    awards.records(visit, is_settlement, SettlementStatus).map((week) => ({
      grant_id: week.no,
      settlement_time: Math.floor(week.endsAt / 1000),
      is_settlement: week.isSettled ? SettlementStatus.settled : SettlementStatus.unsettled,
      achievement_sum: week.price,
      personal_achievement: priceText(0),
      team_achievement: week.price,
      award_proportion: rate,
      award_money: week.amount,
      detach_award: priceText(0),
    })),
    page,
  ),
)

// A `grant_id` that matches no week gives an empty page, not a refusal.
answer(memberPerformanceApi.getChildAwardLog, ({ grant_id, keyword, ...page }, visit) => {
  const week = teamWeeksOf(visit).find(({ no }) => no === grant_id)
  const found = week ? contributorsOf(visit, week) : []
  return paged(
    found
      .filter(({ user }) => isFoundBy(keyword)(user))
      .map(({ user: { id, nickname, level_name, mobile, avatar_url }, cents }) => ({
        user: { id, nickname, level_name, mobile },
        avatar_url,
        is_detach: 0,
        achievement_sum: priceText(cents),
      })),
    page,
  )
})
