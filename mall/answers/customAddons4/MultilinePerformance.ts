/*
 * Compares this month's turnover with last month's, for the visitor's whole team and for the
 * individual customers on the referral list. Both answers pass their orders through monthFigures,
 * so they share the same idea of a month.
 */
import { multilinePerformanceApi } from '@/routes/customAddons4/MultilinePerformance/api'
import { answer, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf, isFoundBy } from '../../stock/people/customers'
import { memberLevels } from '../../stock/people/people'
import { sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons4/MultilinePerformance/index', {}, { title: '本月业绩' })

const monthOf = (ms: number) => timeText(ms).slice(0, 7)

function monthFigures(orders: readonly TeamOrder[], { now }: Visit) {
  // Going back as many days as the month has run lands on the last day of the month before: on the
  // 15th, 15 days back. Going back a fixed 30 days could miss a short month.
  const day = Number(timeText(now).slice(8, 10))
  const sumIn = (month: string) =>
    priceText(
      sumOf(
        orders.filter(({ at }) => monthOf(at) === month),
        ({ cents }) => cents,
      ),
    )
  return {
    current_month_performance: sumIn(monthOf(now)),
    last_month_performance: sumIn(monthOf(now - day * dayMs)),
  }
}

/**
 * Object.entries gives the ids as text, which is the form level_id is compared with below.
 */
const levels = Object.entries(memberLevels).map(([id, { name }]) => [id, name] as const)

answer(multilinePerformanceApi.userData, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  return {
    user_id,
    nickname,
    avatar_url,
    ...monthFigures(teamOrdersOf(visit), visit),
    level_list: Object.fromEntries(levels),
  }
})

answer(multilinePerformanceApi.referrals, ({ level_id, keyword, ...page }, visit) => {
  // An unknown or missing level_id leaves level undefined, and the filter then lets everybody
  // through.
  const level = levels.find(([id]) => id === level_id)?.[1]
  return paged(
    customersOf(visit, 1)
      .filter(({ level_name }) => !level || level_name === level)
      .filter(isFoundBy(keyword))
      .map(({ id, avatar_url, nickname, mobile, joinedAt, orders }) => ({
        user_id: id,
        avatar_url,
        nick_name: nickname,
        mobile,
        register_time: dayText(joinedAt),
        ...monthFigures(orders, visit),
      })),
    page,
  )
})
