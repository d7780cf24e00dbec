import type { EntranceApi, TeamBonusApi } from '@/editions/teamBonus/calls'
import { answer, refuse, type Visit } from '../engine'
import { paged } from '../engine/paging'
import { customersOf, type Customer } from '../stock/people/customers'
import { cheapestGoods } from '../stock/goods/goodsReplies'
import { levelIn } from '../stock/people/levelRights'
import { rewards } from '../stock/money/rewards'
import { hasTeam, perCent, sumOf, teamOrdersOf } from '../stock/people/teamOrders'
import { priceText } from '../engine/format'

interface Programme {
  /** What a member gets for the orders of their team, in per cent. */
  rate: number
  /** The key of its levels. */
  key: string
  /** What is told to who isn't in it; without one they may look around. */
  refusal?: string
}

const codes = { unsettled: 0, settled: 1 } as const

export const clientRecord = (client: Customer) => ({
  id: client.id,
  nickname: client.nickname,
  level_name: client.level_name,
  user: { avatar_url: client.avatar_url, mobile: client.mobile },
  order_num: client.orders.length,
  order_money: priceText(sumOf(client.orders, ({ cents }) => cents)),
})

/** Who calls, as they stand in a programme, and what it pays them. */
export function teamProgramme({ rate, key, refusal }: Programme) {
  const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, rate))

  function memberOf(visit: Visit) {
    const isMember = hasTeam(visit)
    if (!isMember && refusal) refuse(refusal)
    const { user_id, nickname, avatar_url } = visit.user
    return { user_id, nickname, avatar_url, level_name: isMember ? levelIn(key) : undefined }
  }

  function centreOf(visit: Visit) {
    const { settled, unsettled, total } = bonus.sums(visit)
    return {
      ...memberOf(visit),
      total_bonus: total,
      settled_bonus: settled,
      unsettled_bonus: unsettled,
    }
  }

  return {
    memberOf,
    centreOf,
    bonuses: (visit: Visit, status: 0 | 1) => bonus.records(visit, status, codes),
    answerSettled(api: Pick<TeamBonusApi, 'settled' | 'payments'>) {
      answer(api.settled, (_, visit) => ({
        ...memberOf(visit),
        is_thaw: Number(hasTeam(visit)),
        is_show_target: 1,
        pool_income: bonus.sums(visit).settled,
      }))
      answer(api.payments, (page, visit) =>
        paged(
          bonus.records(visit, codes.settled, codes).map((order) => ({
            bonus_money: order.amount,
            created_at: Math.floor(order.settlesAt / 1000),
          })),
          page,
        ),
      )
    },
  }
}

/** Answers what programmes that pay for a member's team are asked alike. */
export function answerTeamBonus(api: TeamBonusApi, rules: Programme) {
  const programme = teamProgramme(rules)
  const { memberOf, centreOf, bonuses, answerSettled } = programme

  answer(api.centre, (_, visit) => centreOf(visit))
  answer(api.bonuses, ({ status, ...page }, visit) =>
    paged(
      bonuses(visit, status).map((order) => ({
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
    paged(customersOf(visit, level === 1 ? 1 : 2).map(clientRecord), page),
  )
  answerSettled(api)
  return programme
}

export function answerEntrance(api: EntranceApi) {
  answer(api.goods, (page, visit) => paged(cheapestGoods(visit), page))
}
