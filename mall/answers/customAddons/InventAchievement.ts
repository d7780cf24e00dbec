/*
 * Reports what a promoter's customers bought week by week. The weekly totals and their settlement
 * come from the performance rewards, while the split by generation comes from buyersOf, which the
 * period list and the member list share. A week's number serves as its id, and the member list
 * receives it back to find the same week.
 */
import { Generation, jointPerformanceApi } from '@/routes/customAddons/JointCreationPerformance/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { contributorsOf } from '../../stock/people/customers'
import { rewards } from '../../stock/money/rewards'
import { sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

const folder = '/customAddons/JointCreationPerformance'
sample(`${folder}/index`, {}, { title: '联创业绩', as: 'promoter' })
sample(`${folder}/details`, { type: Generation.indirect, id: 51, cid: 51 }, { as: 'promoter' })
sample(`${folder}/details`, { type: Generation.second, id: 51, cid: 51 }, { as: 'promoter' })

/**
 * The full turnover counts here, not a percentage of it.
 */
const performance = rewards(teamWeeksOf, ({ cents }) => cents)

/** What the customers of a generation have bought in a week, who has bought most first. */
function buyersOf(visit: Visit, type: number, period: number) {
  // An unknown week yields an empty list, so its sum is zero and nothing is thrown.
  const week = teamWeeksOf(visit).find(({ no }) => no === period)
  // Any type other than second is read as the first tier.
  const tier = type === Generation.second ? 2 : 1
  return (week ? contributorsOf(visit, week) : [])
    .filter(({ user }) => user.tier === tier)
    .sort((one, other) => other.cents - one.cents)
}
const sumText = (buyers: ReturnType<typeof buyersOf>) => priceText(sumOf(buyers, ({ cents }) => cents))

answer(jointPerformanceApi.summary, (_, visit) => {
  const { unsettled, settled, total } = performance.sums(visit)
  return {
    user: { nickname: visit.user.nickname, id: visit.user.user_id },
    desc: '每周',
    is_hidden: 0,
    frozen_achievement: unsettled,
    settle_achievement: settled,
    total_achievement: total,
  }
})

// Both generations are summed anew for each week, through the same buyersOf that the details use,
// so a row agrees with the total_achievement of its detail page.
answer(jointPerformanceApi.periods, ({ status, ...page }, visit) =>
  paged(
    performance.records(visit, status, { settled: 1, unsettled: 0 }).map((week) => ({
      id: week.no,
      cid: week.no,
      static_time: Math.floor(week.startsAt / 1000),
      status: Number(week.isSettled),
      self_achievement: '0.00',
      first_achievement: sumText(buyersOf(visit, Generation.indirect, week.no)),
      second_achievement: sumText(buyersOf(visit, Generation.second, week.no)),
    })),
    page,
  ),
)

answer(jointPerformanceApi.members, ({ type, id, page, size }, visit) => {
  // The week number is compared strictly, so the id has to be turned into a number first. The
  // total is taken from all buyers, not from the page that is shown.
  const buyers = buyersOf(visit, type, Number(id))
  return {
    ...paged(
      buyers.map(({ user, cents }) => ({
        id: user.id,
        avatar_url: user.avatar_url,
        user_id: user.id,
        user: { nickname: user.nickname, level_text: user.level_name },
        achievement: priceText(cents),
      })),
      { page, limit: size },
    ),
    total_achievement: sumText(buyers),
    status_text: '已结算',
  }
})
