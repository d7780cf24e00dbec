/*
 * Answers for a contest between members who bring in customers: one reply sums up the caller's
 * result, the other pages through the customers behind it. Both check the contest id first and
 * then read the same customers, so the totals in the summary agree with the rows. The figures
 * don't depend on which contest is asked for.
 */
import { countsNewUsers, pkApi } from '@/routes/plugins2/Pk/api'
import { answer, refuse } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { sumOf } from '../../stock/people/teamOrders'

sample('/plugins2/Pk/detailed', { id: 1 }, { title: '分享PK' })
sample('/plugins2/Pk/detailed', { id: 2 })

const contests = [
  { id: 1, name: '新春拉新PK赛', performance_type: countsNewUsers },
  { id: 2, name: '新春带货PK赛', performance_type: 2 },
]
const contestOf = (id: number | string) =>
  contests.find((one) => one.id === Number(id)) ?? refuse('活动不存在')

answer(pkApi.detail, ({ id }, visit) => {
  // The id is split off so that the activity in the reply holds just the name and the performance
  // type.
  const { id: _, ...activity } = contestOf(id)
  const { nickname, avatar_url, mobile } = visit.user
  const customers = customersOf(visit, 1)
  const bought = customers.flatMap(({ orders }) => orders)
  // The rank isn't worked out against others: it is 3 with at least one customer and 0 with none.
  // Money is added up in cents and turned into text once, at the end.
  return {
    rank: { num: customers.length ? 3 : 0 },
    share_user: { nickname, avatar_url, mobile },
    activity,
    number: {
      new_user_num: customers.length,
      order_money_num: priceText(sumOf(bought, ({ cents }) => cents)),
    },
  }
})

answer(pkApi.customers, ({ id, ...page }, visit) => {
  // Called only for its refusal of an unknown contest; the rows below don't use the result.
  contestOf(id)
  return paged(
    customersOf(visit, 1).map(({ avatar_url, nickname, mobile, joinedAt, orders }) => ({
      user: { avatar_url, nickname, mobile },
      created_at: Math.floor(joinedAt / 1000),
      money: priceText(sumOf(orders, ({ cents }) => cents)),
    })),
    page,
  )
})
