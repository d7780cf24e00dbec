import { performanceDividendApi, SettleFilter } from '@/routes/customAddons2/PerformanceDividend/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamWeeksOf } from '../../stock/teamOrders'
import type { TeamWeek } from '../../stock/teamOrders'

sample('/customAddons2/PerformanceDividend/index', {}, { title: '业绩分红' })

const weightOf = ({ cents }: TeamWeek) => Math.floor(cents / 10_000)
const dividend = ({ cents }: TeamWeek) => perCent(cents, 3)

answer(performanceDividendApi.getPerformanceInfo, (_, visit) => {
  const weeks = teamWeeksOf(visit)
  const paid = weeks.filter(({ isOver }) => isOver)
  return {
    total_award_money: priceText(sumOf(paid, dividend)),
    total_achievement_sum: priceText(sumOf(weeks, ({ cents }) => cents)),
    total_weight: sumOf(weeks, weightOf),
    current_weight: sumOf(weeks.slice(0, 1), weightOf),
  }
})

answer(performanceDividendApi.getPerformanceList, ({ settle_status, ...page }, visit) => {
  const filter = Number(settle_status)
  const weeks = teamWeeksOf(visit).filter(
    ({ isOver }) => filter === SettleFilter.all || isOver === (filter === SettleFilter.settled),
  )
  return {
    ...paged(
      weeks.map((week) => ({
        settlement_period: `第${week.no}周`,
        is_settlement: Number(week.isOver),
        is_settlement_text: week.isOver ? '已结算' : '未结算',
        achievement_sum: priceText(week.cents),
        weight: weightOf(week),
        ...(week.isOver && {
          actual_award_detail: {
            commission: priceText(dividend(week)),
            score: Math.floor(dividend(week) / 50),
            digital: '0.00',
          },
        }),
      })),
      page,
    ),
    score_mall_name: '积分',
  }
})
