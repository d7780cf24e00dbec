import { bonusPoolApi, bossApi, shareholderApi } from '@/routes/plugins/partner/api'
import { turnoverApi } from '@/routes/plugins3/Boss/api'
import { answer, type Visit } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { briefly } from '../../stock/people/people'
import {
  hasTeam,
  isIn,
  perCent,
  sumOf,
  teamOrdersOf,
  teamWeeksOf,
  type TeamWeek,
} from '../../stock/people/teamOrders'

sample('/plugins/partner/index', {}, { as: 'promoter' })
sample('/plugins/partner/bonus', {}, { as: 'promoter' })
sample('/plugins/partner/userDetail', { id: 82 }, { as: 'promoter' })
sample('/plugins/partner/userOrderDetail', { id: 103 }, { as: 'promoter' })
sample('/plugins3/Boss/revenueLog', {}, { as: 'promoter' })

/** The mall sells twenty times what the member's team buys, and four shareholders share a part of it. */
const turnoverOf = ({ cents }: TeamWeek) => cents * 20
const shareholders = 4
const poolOf = (week: TeamWeek) => perCent(turnoverOf(week), 2)
const dividendOf = (week: TeamWeek) => Math.floor(poolOf(week) / shareholders)

const pastWeeks = (visit: Visit) => teamWeeksOf(visit).filter(({ isSettled }) => isSettled)

const entries = {
  agent_stock_goods_amount: '权益中心',
  agent_frozen_price: '往期营业额',
  agent_price: '渠道业绩',
  cloud_warehouse_frozen_price: '直推渠道总业绩',
  cloud_warehouse_price: '业绩分红',
  pending_level_reward: '昨日分红池',
  settled_level_reward: '本期股东收益',
  price_difference: '待结算分红',
  forfeited_amount: '额外分红上限',
  temp_amount: '已分额外分红',
  leave_amount: '剩余额外分红上限',
}

const types = [4, 1, 2]

answer(shareholderApi.index, (page, visit) => {
  const { nickname, user_id, avatar_url } = visit.user
  const member = { nickname, user_id, avatar_url }
  if (!hasTeam(visit)) {
    return { ...member, is_boss: 0, tip_text: '您还不是股东', boss_page_index: [], list: paged([]) }
  }
  const [running, ...past] = teamWeeksOf(visit)
  const cap = capChanges(visit)[0]?.after ?? 0
  const extra = perCent(sumOf(past, dividendOf), 10)
  return {
    ...member,
    is_boss: 1,
    is_prize_pool: 1,
    boss_page_index: Object.entries(entries).map(([code, title]) => ({ code, title, is_show: 1 })),
    performance: priceText(sumOf(past, ({ cents }) => cents)),
    ambrel_double_copy_achievement: priceText(sumOf(teamOrdersOf(visit), ({ cents }) => cents)),
    performance_commission: priceText(sumOf(past, dividendOf)),
    amounts: priceText(running ? Math.floor(poolOf(running) / 7) : 0),
    commission: priceText(past[0] ? dividendOf(past[0]) : 0),
    unsettled_commission: priceText(running ? dividendOf(running) : 0),
    extra_commission_money: priceText(cap),
    temp_extra_commission: priceText(extra),
    leave_extra_commission: priceText(cap - extra),
    list: paged(
      past.map((week, index) => ({
        type: types[index % types.length] ?? 1,
        start_time: dayText(week.startsAt),
        end_time: dayText(week.endsAt),
        personal_performance: week.price,
        num: shareholders,
        billing_cycle: '每周',
        revenue: priceText(turnoverOf(week)),
        total_amount: priceText(poolOf(week)),
        commission: priceText(dividendOf(week)),
        money_msg: '元',
      })),
      page,
    ),
  }
})

answer(bonusPoolApi.dividends, (page, visit) =>
  paged(
    pastWeeks(visit).map((week) => ({
      start_at: dayText(week.startsAt),
      end_at: dayText(week.endsAt),
      user: visit.user,
      num: shareholders,
      total_amount: priceText(perCent(poolOf(week), 10)),
      amounts: priceText(perCent(dividendOf(week), 10)),
    })),
    page,
  ),
)

answer(turnoverApi.past, (page, visit) =>
  paged(
    pastWeeks(visit).map((week) => ({
      id: week.no,
      start_time: dayText(week.startsAt),
      end_time: dayText(week.endsAt),
      revenue: priceText(turnoverOf(week)),
      num: shareholders,
    })),
    page,
  ),
)

// --- the cap of extra dividends ---
const forFriend = 0
const forOrders = 1
const changeNames = { [forFriend]: '推荐用户', [forOrders]: '用户下单' }

/** Newest first: by turns for somebody who has joined and for what the team has bought in a week. */
function capChanges(visit: Visit) {
  const friends = customersOf(visit, 1)
  const weeks = pastWeeks(visit)
  const oldestFirst = weeks.toReversed().flatMap((week, index) => {
    const friend = friends[index]
    const orders = teamOrdersOf(visit).filter(isIn(week))
    return [
      ...(friend ? [{ id: week.no * 2, type: forFriend, cents: 50_000, friend, orders: [] }] : []),
      ...(orders.length
        ? [
            {
              id: week.no * 2 + 1,
              type: forOrders,
              cents: perCent(week.cents, 50),
              friend: undefined,
              orders,
            },
          ]
        : []),
    ]
  })
  let after = 0
  return oldestFirst
    .map((change) => {
      const before = after
      after += change.cents
      return { ...change, before, after }
    })
    .reverse()
}

answer(bossApi.getUserData, (_, visit) => ({
  level_name: hasTeam(visit) ? '金牌股东' : undefined,
  extra_limit_price: priceText(capChanges(visit)[0]?.after ?? 0),
}))

answer(bossApi.getBonusList, (page, visit) => ({
  list: paged(
    capChanges(visit).map(({ id, type, before, cents, after }) => ({
      id,
      type,
      old_money: priceText(before),
      money: priceText(cents),
      after_money: priceText(after),
    })),
    page,
  ),
  money_change_type_map: changeNames,
}))

answer(bossApi.getBonusDetailList, ({ log_id, ...page }, visit) => {
  const change = capChanges(visit).find(({ id }) => id === log_id)
  const { friend, orders = [] } = change ?? {}
  if (friend) return paged([{ created_at: Math.floor(friend.joinedAt / 1000), user: briefly(friend) }], page)
  return paged(
    orders.map(({ seconds, no, price, buyer }) => ({
      created_at: seconds,
      order: { order_no: no, pay_money: price, user: buyer },
    })),
    page,
  )
})
