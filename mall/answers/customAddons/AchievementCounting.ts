/*
 * Answers one member's performance figures by adding a fixed own sum to the team's orders.
 */
import { achievementCountingApi } from '@/routes/customAddons/AchievementCounting/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { sample } from '../../engine/samples'
import { sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons/AchievementCounting/index', {}, { title: '业绩核算', as: 'promoter' })

/**
 * In cents and the same for each visitor. It counts towards the team's figure but not towards the
 * effective one.
 */
const ownCents = 128_600

answer(achievementCountingApi.index, (_, visit) => {
  const teamCents = sumOf(teamOrdersOf(visit), ({ cents }) => cents)
  return {
    achievement: {
      personal_performance: priceText(ownCents),
      team_performance: priceText(ownCents + teamCents),
      effective_performance: priceText(teamCents),
    },
  }
})
