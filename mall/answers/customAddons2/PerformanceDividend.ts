/*
 * Shows the dividend on a team's weekly sales, as totals and as a paged list of weeks. Sales and
 * weights are read from the weeks directly, while awards and their settlement come from dividend,
 * which pays 3 per cent of a week's cents.
 */
import { performanceDividendApi, SettleFilter } from '@/routes/customAddons2/PerformanceDividend/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

sample('/customAddons2/PerformanceDividend/index', {}, { title: '业绩分红' })

/**
 * One point of weight per full 10,000 cents, rounded down for each week: two weeks of 15,000 cents
 * weigh 1 + 1 = 2, not 3.
 */
const weightOf = ({ cents }: TeamWeek) => Math.floor(cents / 10_000)
const dividend = rewards(teamWeeksOf, ({ cents }) => perCent(cents, 3))

answer(performanceDividendApi.getPerformanceInfo, (_, visit) => {
  const weeks = teamWeeksOf(visit)
  return {
    total_award_money: dividend.sums(visit).settled,
    total_achievement_sum: priceText(sumOf(weeks, ({ cents }) => cents)),
    total_weight: sumOf(weeks, weightOf),
    current_weight: sumOf(weeks.slice(0, 1), weightOf),
  }
})

// An unsettled week spreads false, which adds no field, so actual_award_detail is absent rather
// than empty.
answer(performanceDividendApi.getPerformanceList, ({ settle_status, ...page }, visit) => ({
  ...paged(
    dividend.records(visit, settle_status, SettleFilter).map((week) => ({
      settlement_period: `第${week.no}周`,
      is_settlement: Number(week.isSettled),
      is_settlement_text: week.status_text,
      achievement_sum: week.price,
      weight: weightOf(week),
      ...(week.isSettled && {
        actual_award_detail: {
          commission: week.amount,
          score: Math.floor(Number(week.amount) * 2),
          digital: '0.00',
        },
      }),
    })),
    page,
  ),
  score_mall_name: '积分',
}))
