import type { TeamBonusApi } from '@/modules/teamBonus/calls'
import { answer, refuse } from '../engine'
import type { Visit } from '../engine'
import { paged } from '../engine/paging'
import { customersOf } from '../stock/customers'
import { levelIn } from '../stock/levelRights'
import { rewards } from '../stock/rewards'
import { hasTeam, perCent, sumOf, teamOrdersOf } from '../stock/teamOrders'
import { priceText } from '../engine/format'

interface Programme {
  /** What a member gets for the orders of their team, in per cent. */
  rate: number
  /** The key of its levels. */
  key: string
  /** What is told to who isn't in it. */
  refusal: string
}

/** Answers what programmes that pay for a member's team are asked alike. */
export function answerTeamBonus(api: TeamBonusApi, { rate, key, refusal }: Programme) {
  const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, rate))

  function memberOf(visit: Visit) {
    if (!hasTeam(visit)) refuse(refusal)
    const { user_id, nickname, avatar_url } = visit.user
    return { user_id, nickname, avatar_url, level_name: levelIn(key) }
  }

  answer(api.centre, (_, visit) => {
    const { settled, unsettled, total } = bonus.sums(visit)
    return {
      ...memberOf(visit),
      total_bonus: total,
      settled_bonus: settled,
      unsettled_bonus: unsettled,
    }
  })
  answer(api.bonuses, ({ status, ...page }, visit) =>
    paged(
      bonus.records(visit, status, { unsettled: 0, settled: 1 }).map((order) => ({
        nickname: order.buyer.nickname,
        id: order.buyer.id,
        buyuser: order.buyer,
        goods_name: order.goods_name,
        order_no: order.no,
        money: order.price,
        bonus_money: order.amount,
        created_at: order.seconds,
        status: Number(order.isSettled),
      })),
      page,
    ),
  )
  answer(api.clientHead, (_, visit) => ({ ...memberOf(visit), callPhone: 1 }))
  answer(api.clients, ({ level, ...page }, visit) =>
    paged(
      customersOf(visit, Number(level) === 1 ? 1 : 2).map((client) => ({
        id: client.id,
        nickname: client.nickname,
        level_name: client.level_name,
        user: client,
        order_num: client.orders.length,
        order_money: priceText(sumOf(client.orders, ({ cents }) => cents)),
      })),
      page,
    ),
  )
  answer(api.settled, (_, visit) => ({
    ...memberOf(visit),
    is_thaw: 1,
    is_show_target: 1,
    pool_income: bonus.sums(visit).settled,
  }))
  answer(api.payments, (page, visit) =>
    paged(
      bonus.records(visit, 1, { unsettled: 0, settled: 1 }).map((order) => ({
        bonus_money: order.amount,
        created_at: Math.floor(order.settlesAt / 1000),
      })),
      page,
    ),
  )
}
