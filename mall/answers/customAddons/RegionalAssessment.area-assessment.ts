/*
 * Answers the regional agent's assessment page with figures from the caller's customers, team
 * weeks and own paid orders. Callers without a team are refused before anything is counted.
 */
import { regionalAssessmentApi } from '@/routes/customAddons/RegionalAssessment/api'
import { answer, refuse } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { orders } from '../../stock/orders/orders'
import { hasTeam, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons/RegionalAssessment/index', {}, { title: '区域考核', as: 'promoter' })

/**
 * Reaching this number is enough: five new members qualify, four do not.
 */
const wantedMembers = 5

answer(regionalAssessmentApi.index, (_, visit) => {
  if (!hasTeam(visit)) refuse('您还不是区域代理')
  // Counts customers who joined within the last 30 days, measured back from the visit's now.
  const newMembers = customersOf(visit, 1).filter(({ joinedAt }) => joinedAt > visit.now - 30 * dayMs).length
  // Own spending is summed separately from the team's performance, which covers the first four
  // weeks of the list.
  const own = visit.of(orders).paidBy(visit.user.user_id)
  return {
    agent_info: { level_text: '2', address: '浙江省杭州市西湖区' },
    assessment: {
      is_assessment: 1,
      exemption_period: '2026-10-01 至 2026-12-31',
      is_qualified: Number(newMembers >= wantedMembers),
      assessment_time: '2027-01-01 至 2027-03-31',
      new_direct_count: newMembers,
      direct_performance: priceText(sumOf(teamWeeksOf(visit).slice(0, 4), ({ cents }) => cents)),
      self_consumption: priceText(sumOf(own, ({ price }) => price.total)),
    },
  }
})
