import type { CustomerFilter, CustomerLevel } from '@/utils/api/records/team'
import { slice, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { lookers, memberLevels, people } from './people'
import { hasTeam, isIn, sumOf, teamOrders, teamOrdersOf, type TeamOrder, type TeamWeek } from './teamOrders'

export interface Customer {
  id: number
  nickname: string
  avatar_url: string
  mobile: string
  level_name: string
  /** 2: was brought by another customer. */
  tier: CustomerLevel
  joinedAt: number
  seenAt: number
  /** Newest first. */
  orders: TeamOrder[]
}

/** Every third friend was brought by another one. */
const tierOf = (id: number): CustomerLevel => (id % 3 === 0 ? 2 : 1)

const customers = slice((mall) => {
  const now = mall.now()
  const byId = new Map<number, Customer>()
  for (const order of mall.of(teamOrders)) {
    const { id } = order.buyer
    const known = byId.get(id) ?? {
      ...order.buyer,
      mobile: order.mobile,
      level_name: order.level_name,
      tier: tierOf(id),
      joinedAt: 0,
      seenAt: order.at,
      orders: [],
    }
    known.orders.push(order)
    known.joinedAt = order.at - 3 * dayMs
    byId.set(id, known)
  }
  const withoutOrders = lookers.map((looker, index): Customer => {
    const joinedAt = now - (index * 9 + 0.1) * dayMs
    return {
      ...looker,
      level_name: memberLevels[1].name,
      tier: tierOf(looker.id),
      joinedAt,
      seenAt: joinedAt + index * dayMs,
      orders: [],
    }
  })
  return [...byId.values(), ...withoutOrders].sort((one, other) => other.joinedAt - one.joinedAt)
})

/** Since when something counts as done today. */
const today = ({ now }: Visit) => now - dayMs
const absentDays = 30

const isCounted: Record<CustomerFilter, (customer: Customer, visit: Visit) => boolean> = {
  1: () => true,
  today_new: ({ joinedAt }, visit) => joinedAt > today(visit),
  today_active: ({ seenAt }, visit) => seenAt > today(visit),
  recent_inactive: ({ seenAt }, { now }) => seenAt < now - absentDays * dayMs,
  today_orders: ({ orders }, visit) => orders.some(({ at }) => at > today(visit)),
  today_acquisitions: ({ orders }, visit) => Number(orders.at(-1)?.at) > today(visit),
}

/** Who has come since the mall opened: through the caller, or through one of these. */
function newCustomersOf(visit: Visit, tier: CustomerLevel) {
  const everybody = visit.of(people)
  const bought = teamOrdersOf(visit)
  const inviters = tier === 1 ? [visit.user] : everybody.invitedBy(visit.user)
  return inviters
    .flatMap((inviter) => everybody.invitedBy(inviter))
    .map(({ user_id: id, nickname, avatar_url, mobile, level_name, invitedAt: joinedAt }): Customer => {
      const orders = bought.filter(({ buyer }) => buyer.id === id)
      const seenAt = orders[0]?.at ?? joinedAt
      return { id, nickname, avatar_url, mobile, level_name, tier, joinedAt, seenAt, orders }
    })
}

/** The customers of who calls. */
export function customersOf(visit: Visit, tier: CustomerLevel, filter: CustomerFilter = 1) {
  const known = hasTeam(visit) ? visit.of(customers).filter((one) => one.tier === tier) : []
  return [...newCustomersOf(visit, tier), ...known].filter((one) => isCounted[filter](one, visit))
}

/** All of them: whom the member has brought, then whom these have. */
export const teamOf = (visit: Visit) => [...customersOf(visit, 1), ...customersOf(visit, 2)]

/** What they have bought in the last weeks, newest first. */
export function newOrdersOf(visit: Visit, tier: CustomerLevel) {
  return customersOf(visit, tier)
    .flatMap(({ orders }) => orders)
    .filter(({ isSettled }) => !isSettled)
    .sort((one, other) => other.at - one.at)
}

/** Who of the team has bought something in a week, with what it cost. */
export function contributorsOf(visit: Visit, week: TeamWeek) {
  return teamOf(visit).flatMap((user) => {
    const bought = user.orders.filter(isIn(week))
    return bought.length ? [{ user, cents: sumOf(bought, ({ cents }) => cents) }] : []
  })
}

/** The friends whom a direct customer has brought. */
export function broughtBy(visit: Visit, inviterId: number) {
  const inviters = visit.of(customers).filter(({ tier, orders }) => tier === 1 && orders.length)
  return customersOf(visit, 2).filter(({ id }) => {
    const newMember = visit.of(people).byId(id)
    return (newMember ? newMember.inviterId : inviters[id % inviters.length]?.id) === inviterId
  })
}

/** By number, name or mobile; without a keyword everybody. */
export function isFoundBy(keyword = '') {
  return ({ id, nickname, mobile }: Pick<Customer, 'id' | 'nickname' | 'mobile'>) =>
    [String(id), nickname, mobile].some((text) => text.includes(keyword))
}
