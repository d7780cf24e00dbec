/*
 * Shows what a promoter earns from team orders and how much of it is held back. The sums on the
 * centre page and the records in the list come from one rewards helper, so both rest on the same
 * share of an order. freezeOf judges the team's members, and both of these answers ask it whether
 * a part is frozen. The other two answers show the inviter and the clients.
 */
import { BonusFilter, bossBonusApi, FreezeState } from '@/routes/plugins3/BossBonus/api'
import { answer, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf, teamOf } from '../../stock/people/customers'
import { levelIn } from '../../stock/people/levelRights'
import { briefly, memberLevels, people } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import { hasTeam, perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'
import { clientRecord } from '../teamBonus'

sample('/plugins3/BossBonus/index', {}, { as: 'promoter' })
sample('/plugins3/BossBonus/myClient', {}, { as: 'promoter' })

const bonusOf = ({ cents }: TeamOrder) => perCent(cents, 5)
const bonus = rewards(teamOrdersOf, bonusOf)

/** What is kept back of each bonus, in per cent, until the channel has so many members of a level. */
const frozenScale = 20
const target = { level_name: memberLevels[3].name, level_num: 5 }
/**
 * A share of the bonus, not of the order: 10,000 cents bring a bonus of 500, of which 100 are
 * frozen.
 */
const frozenOf = (order: TeamOrder) => perCent(bonusOf(order), frozenScale)

/**
 * Without a team the state is none, and the other freeze fields are left out of the reply.
 */
function freezeOf(visit: Visit) {
  if (!hasTeam(visit)) return { is_freeze_fund: FreezeState.none }
  const channel = teamOf(visit)
  const reached = channel.filter(({ level_name }) => level_name === target.level_name).length
  // Stops at zero, so members beyond the target can't push the percentage over 100: three of five
  // leave 2 to go and give 60, seven give 100.
  const differ_num = Math.max(0, target.level_num - reached)
  // The same differ_num decides both the state and the fund, so a released fund shows as 0. While
  // frozen, the fund counts settled and unsettled orders alike.
  return {
    is_freeze_fund: differ_num ? FreezeState.frozen : FreezeState.released,
    freeze_fund: priceText(differ_num ? sumOf(teamOrdersOf(visit), frozenOf) : 0),
    freeze_fund_data: { ...target, differ_num, frozen_scale: frozenScale },
    percentage: Math.round(((target.level_num - differ_num) / target.level_num) * 100),
  }
}

answer(bossBonusApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const { settled, unsettled, total } = bonus.sums(visit)
  return {
    id: user_id,
    nickname,
    avatar_url,
    level_name: hasTeam(visit) ? levelIn('BossBonus') : undefined,
    income: { total_income: '累计分红', settled_income: '已结算', unsettled_income: '未结算' },
    total_income: total,
    settled_income: settled,
    unsettled_income: unsettled,
    ...freezeOf(visit),
  }
})

answer(bossBonusApi.bonuses, ({ type, ...page }, visit) => {
  // Asked once for the whole list, because the freeze depends on the team and not on a single
  // order.
  const isFrozen = freezeOf(visit).is_freeze_fund === FreezeState.frozen
  return paged(
    bonus.records(visit, type, BonusFilter).map((order) => ({
      avatar_url: order.buyer.avatar_url,
      nickname: order.buyer.nickname,
      id: order.buyer.id,
      created_at: order.seconds,
      status: order.status_text,
      status_type: Number(order.isSettled),
      order_no: order.no,
      order_money: order.price,
      bonus_money: order.amount,
      frozen_money: priceText(isFrozen ? frozenOf(order) : 0),
    })),
    page,
  )
})

answer(bossBonusApi.inviter, (_, visit) => {
  const inviter = visit.of(people).byId(visit.user.inviterId)
  return { parent_data: inviter && briefly({ ...inviter, id: inviter.user_id }) }
})

// A level other than 1 is taken as level 2.
answer(bossBonusApi.clients, ({ level, ...page }, visit) =>
  paged(
    customersOf(visit, level === 1 ? 1 : 2).map((client) => {
      const { user, ...record } = clientRecord(client)
      // The user's fields come last, so they win over a record field of the same name.
      return { ...record, ...user }
    }),
    page,
  ),
)
