/*
 * Answers the summary, member and order calls of the achievement page from shared team figures;
 * only the summary is reshaped, with is_hide_parent set to 0 on its user.
 */
import { userAchievementApi } from '@/routes/plugins7/PerformanceStatistics/api'
import { answer } from '../../engine'
import { sample } from '../../engine/samples'
import { teamMemberList, teamOrderList, teamSummary } from '../../stock/people/teamFigures'

sample('/plugins7/PerformanceStatistics/index', {}, { title: '会员业绩统计' })

answer(userAchievementApi.summary, (_, visit) => {
  const { user, ...summary } = teamSummary(visit)
  return { ...summary, user: { ...user, is_hide_parent: 0 } }
})
answer(userAchievementApi.members, teamMemberList)
answer(userAchievementApi.orders, teamOrderList)
