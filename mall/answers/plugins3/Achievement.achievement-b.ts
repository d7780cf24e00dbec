import {
  achievementApi,
  achievementBApi,
  AchievementFilter,
  type AchievementQuery,
  type AchievementSummary,
} from '@/routes/plugins3/Achievement/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/Achievement/index', {}, { as: 'promoter' })
sample('/plugins3/Achievement/index', { type: 'AchievementB' }, { as: 'promoter' })

/** The two schemes pay differently for the same weeks, in per cent. */
const schemes = [
  { api: achievementApi, rate: 4, words: { is_equal: 1, hide_market_display: 0 } },
  { api: achievementBApi, rate: 6, words: { title: '业绩奖励B' } },
]

for (const { api, rate, words } of schemes) {
  const reward = rewards(teamWeeksOf, ({ cents }) => perCent(cents, rate))

  answer(api.infoList, (_, visit): AchievementSummary => {
    const { nickname, avatar_url, user_id } = visit.user
    const { unsettled, settled, total } = reward.sums(visit)
    return {
      nickname,
      avatar_url,
      user_id,
      settlement_cycle: '每周',
      not_settlement_income: unsettled,
      settlemented_income: settled,
      all_income: total,
      ...words,
    }
  })

  answer(api.rewardList, ({ type, ...page }: AchievementQuery, visit: Visit) => {
    const weeks = teamWeeksOf(visit)
    const boughtUntil = (end: number) =>
      sumOf(
        weeks.filter(({ endsAt }) => endsAt <= end),
        ({ cents }) => cents,
      )
    const records = reward.records(visit, type, AchievementFilter).map((week) => ({
      id: week.no,
      personal_achievement: priceText(perCent(week.cents, 10)),
      award_proportion: rate,
      award_money: week.amount,
      achievement_sum: week.price,
      equal_money: priceText(week.no % 3 ? 0 : perCent(week.cents, 1)),
      accumulated_performance: priceText(boughtUntil(week.endsAt)),
      big_market_achievement: priceText(perCent(week.cents, 70)),
      small_market_achievement: priceText(week.cents - perCent(week.cents, 70)),
      created_at: Math.floor(Math.min(week.endsAt, visit.now) / 1000),
      is_settlement: Number(week.isSettled),
    }))
    return { ...paged(records, page), is_accumulated_performance: true }
  })
}
