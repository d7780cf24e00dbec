/*
 * Shows the bonus pool of the running week and the dividends of the settled ones. The channel's
 * figures are not looked up but scaled from the team's own turnover, and poolOf turns them into
 * the pool that both answers use.
 */
import { performanceBonusPoolApi } from '@/routes/customAddons4/PerformanceBonusPool/api'
import { answer } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

sample('/customAddons4/PerformanceBonusPool/index', {}, { title: '会员奖池' })

const poolName = '业绩奖池'
/** The member's team is a fifth of its channel. */
const channelTeams = 5
/**
 * A team week of 10000 cents makes 50000 for the channel and, at 4 per cent, a pool of 2000.
 */
const poolOf = ({ cents }: TeamWeek) => perCent(cents * channelTeams, 4)

answer(performanceBonusPoolApi.getUserInfo, (_, visit) => {
  // The first week is taken for the running one, so this leans on the order of teamWeeksOf.
  // Without any week, pool_info is undefined.
  const [running] = teamWeeksOf(visit)
  return {
    pool_info: running && {
      pool_name: poolName,
      pool_amount: priceText(poolOf(running)),
      performance_amount: running.price,
      channel_performance_amount: priceText(running.cents * channelTeams),
      cycle_no: running.no,
      freeze_end_time: timeText(running.endsAt),
    },
  }
})

// A team's dividend is its fifth of the pool, rounded down: 400 out of 2000, in line with the
// proportion of 20.00.
answer(performanceBonusPoolApi.getListData, (page, visit) =>
  paged(
    teamWeeksOf(visit)
      .filter(({ isSettled }) => isSettled)
      .map((week) => ({
        pool: { name: poolName },
        dividend_amount: priceText(Math.floor(poolOf(week) / channelTeams)),
        cycle_no: week.no,
        cycle: {
          pool_amount: priceText(poolOf(week)),
          total_performance: priceText(week.cents * channelTeams),
        },
        total_performance: week.price,
        proportion: (100 / channelTeams).toFixed(2),
        settlement_time: Math.floor(week.endsAt / 1000),
      })),
    page,
  ),
)
