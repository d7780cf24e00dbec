/*
 * Answers the calls of a weekly reward for first-tier customers who have ordered, here called
 * talents. For each of them periodsOf joins their own orders with those of the people they brought
 * and splits them by team week. Totals, the list of talents, the weekly log and the orders of one
 * week are all read from these periods. Nothing is stored: a period is built anew on each call and
 * found again by its id.
 */
import { boleRewardApi, personal, TeamType } from '@/routes/customAddons2/BoleReward/api'
import { answer, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { broughtBy, customersOf, isFoundBy, type Customer } from '../../stock/people/customers'
import { isIn, perCent, sumOf, teamWeeksOf, type TeamOrder } from '../../stock/people/teamOrders'
import { briefly } from '../../stock/people/people'

sample('/customAddons2/BoleReward/index', {}, { title: '伯乐奖' })
sample('/customAddons2/BoleReward/rewardInfo', { id: 206 })
// A period id: talent 206 in week 51, as put together in periodsOf.
sample('/customAddons2/BoleReward/rewardDetail', { id: 20_651 })
sample('/customAddons2/BoleReward/groupList', { userId: 206 })

const rate = 4
const targetCents = 30_000

/** Friends who buy themselves and have brought others. */
const talentsOf = (visit: Visit) => customersOf(visit, 1).filter(({ orders }) => orders.length)

const centsOf = (orders: readonly TeamOrder[]) => sumOf(orders, ({ cents }) => cents)

/** What a talent and their friends have bought, week by week, newest first. */
function periodsOf(visit: Visit, talent: Customer) {
  // Gathered once, outside the loop over weeks, and then filtered for each week.
  const friendsOrders = broughtBy(visit, talent.id).flatMap(({ orders }) => orders)
  return teamWeeksOf(visit).map((week) => {
    const { no, startsAt, endsAt, isSettled } = week
    const own = talent.orders.filter(isIn(week))
    const team = friendsOrders.filter(isIn(week))
    const cents = centsOf([...own, ...team])
    // The target is met by both sides together and is reached at exactly 30,000 cents, which earns
    // 4 percent or 1,200. At 29,999 the reward is zero, not a smaller share.
    const isComplete = cents >= targetCents
    const reward = isComplete ? perCent(cents, rate) : 0
    // Talent and week share one number, 206 * 100 + 51 = 20,651. It stays unique only while week
    // numbers are below 100.
    return { id: talent.id * 100 + no, startsAt, endsAt, isSettled, own, team, cents, isComplete, reward }
  })
}
type Period = ReturnType<typeof periodsOf>[number]

/**
 * Both filters keep the order of the weeks, newest first, so the first paid period is the latest
 * settled one.
 */
const paid = (periods: readonly Period[]) => periods.filter(({ isSettled }) => isSettled)
const running = (periods: readonly Period[]) => periods.filter(({ isSettled }) => !isSettled)
const rewardOf = (periods: readonly Period[]) => priceText(sumOf(periods, ({ reward }) => reward))

answer(boleRewardApi.getUserData, (_, visit) => {
  const periods = talentsOf(visit).flatMap((talent) => periodsOf(visit, talent))
  return {
    level_name: visit.user.level_name,
    month_reward_money: rewardOf(paid(periods).filter(({ endsAt }) => endsAt > visit.now - 30 * dayMs)),
    reward_money: rewardOf(paid(periods)),
    frozen_reward_money: rewardOf(running(periods)),
  }
})

answer(boleRewardApi.getCapitalList, (page, visit) =>
  paged(
    talentsOf(visit).map((talent) => {
      const periods = periodsOf(visit, talent)
      return {
        id: talent.id,
        user_id: talent.id,
        user: briefly(talent),
        level_name: talent.level_name,
        target_achievement: priceText(targetCents),
        total_reward_money: rewardOf(periods),
        reward_money: rewardOf(paid(periods)),
        frozen_reward_money: rewardOf(running(periods)),
        settle_time: timeText(paid(periods)[0]?.endsAt ?? visit.now),
      }
    }),
    page,
  ),
)

answer(boleRewardApi.getCapitalLog, ({ id, ...page }, visit) => {
  // An unknown id, or someone without orders, leads to an empty page and not to a refusal.
  const talent = talentsOf(visit).find((one) => one.id === id)
  return paged(
    (talent ? periodsOf(visit, talent) : []).map((period) => ({
      id: period.id,
      start: dayText(period.startsAt),
      end: dayText(period.endsAt),
      is_complete: Number(period.isComplete),
      total_achievement: priceText(period.cents),
      personal_achievement: priceText(centsOf(period.own)),
      team_achievement: priceText(centsOf(period.team)),
      target_achievement: priceText(targetCents),
      reward_money: rewardOf(paid([period])),
    })),
    page,
  )
})

answer(boleRewardApi.getCapitalOrder, ({ id, ...page }, visit) => {
  // The id is searched among all the visitor's talents, so a period of somebody else's talent is
  // not found and gives no rows.
  const period = talentsOf(visit)
    .flatMap((talent) => periodsOf(visit, talent))
    .find((one) => one.id === id)
  // The spread makes a new array, so sorting by newest leaves the period's own lists as they are.
  const rows = period ? [...period.own, ...period.team].sort((one, other) => other.at - one.at) : []
  return paged(
    rows.map((order) => ({
      order: { order_no: order.no, pay_money: order.price, pay_time: order.seconds },
      status: Number(order.isSettled),
      user: order.buyer,
      achievement: order.price,
      type: period?.own.includes(order) ? personal : personal + 1,
    })),
    page,
  )
})

/** The direct friends of a talent were brought by them; theirs have brought nobody yet. */
answer(boleRewardApi.getTeamData, ({ user_id }, visit) => ({
  user_direct_total: broughtBy(visit, user_id).length,
  user_indirect_total: 0,
}))

answer(boleRewardApi.getTeamAchievement, ({ user_id, type, keyword, ...page }, visit) =>
  paged(
    (type === TeamType.direct ? broughtBy(visit, user_id) : [])
      .filter(isFoundBy(keyword))
      .map(({ id, nickname, avatar_url, mobile, orders }) => ({
        id,
        nickname,
        avatar_url,
        mobile,
        achievement: priceText(centsOf(orders)),
      })),
    page,
  ),
)
