/*
 * Answers the pages on a prize pool that is shared out weekly. Each team week yields a dividend,
 * which is divided by a member count to give the caller's grant; the summary and the list both use
 * these same functions. The first week is taken as the running one and the rest as over.
 */
import { superMemberPrizePoolApi } from '@/routes/customAddons4/SuperMemberPrizePool/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { memberLevels } from '../../stock/people/people'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

sample('/customAddons4/SuperMemberPrizePool/index', {}, { title: '超级会员奖池' })

const pool = { name: '黄金奖池' }
/**
 * Between 20 and 28, and fixed by the week's number, so a past week keeps its count.
 */
const memberCount = ({ no }: TeamWeek) => 20 + (no % 9)
const dividend = ({ cents }: TeamWeek) => perCent(cents, 20)
/**
 * Rounded down to whole cents: a dividend of 200000 among 21 members gives 9523 each.
 */
const grant = (week: TeamWeek) => Math.floor(dividend(week) / memberCount(week))

answer(superMemberPrizePoolApi.getUserInfo, (_, visit) => {
  // With no weeks at all, running and over[0] are undefined and both cycles are left out. The sum
  // below covers the weeks after the first while the list goes by isSettled, so the two agree only
  // if the first week is the one unsettled.
  const [running, ...over] = teamWeeksOf(visit)
  return {
    pool,
    current_cycle: running && { dividend_amount: priceText(dividend(running)) },
    last_cycle: over[0] && { dividend_amount: priceText(dividend(over[0])) },
    user_amount: priceText(sumOf(over, grant)),
    user_level: [memberLevels[2], memberLevels[3]].map(({ name }) => ({ name })),
  }
})

answer(superMemberPrizePoolApi.getListData, (page, visit) =>
  paged(
    teamWeeksOf(visit)
      .filter(({ isSettled }) => isSettled)
      .map((week) => ({
        title: '分红结算',
        pool,
        cycle: { period_no: week.no, member_count: memberCount(week) },
        grant_amount: priceText(grant(week)),
        created_at: Math.floor(week.endsAt / 1000),
      })),
    page,
  ),
)
