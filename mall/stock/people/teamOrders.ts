import { slice, type Mall, type Visit } from '../../engine'
import { dayMs, hourMs, priceText, timeText } from '../../engine/format'
import { catalogue } from '../goods/goods'
import type { PricedLine } from '../orders/orderParts'
import { briefly, friends, memberLevels, people, type MemberLevel, type Person } from './people'
import { SeededRandom } from '../../engine/random'

/** A purchase, or a week of them, that programmes pay for. */
export interface Rewarded {
  /** What the goods cost, in cents. */
  cents: number
  price: string
  /** Old enough that nothing comes back: rewards for it are paid out. */
  isSettled: boolean
  status_text: string
}

export interface TeamOrder extends Rewarded {
  no: string
  buyer: ReturnType<typeof briefly>
  /** Of the buyer. */
  mobile: string
  level_name: string
  goods: { goods_id: number; goods_name: string; pic_url: string; num: number; cents: number }[]
  /** What was bought, in one line. */
  goods_name: string
  /** When rewards for it are paid out. */
  settlesAt: number
  /** When it was paid: in milliseconds, in seconds, and as the mall writes it. */
  at: number
  seconds: number
  time: string
}

const rewarded = (cents: number, isSettled: boolean): Rewarded => ({
  cents,
  price: priceText(cents),
  isSettled,
  status_text: isSettled ? '已结算' : '未结算',
})

const returnDays = 14

function teamOrder(
  bought: Pick<TeamOrder, 'no' | 'buyer' | 'mobile' | 'level_name' | 'goods' | 'at'>,
  now: number,
): TeamOrder {
  const { goods, at } = bought
  const settlesAt = at + returnDays * dayMs
  return {
    ...bought,
    goods_name: goods.map(({ goods_name }) => goods_name).join('、'),
    settlesAt,
    seconds: Math.floor(at / 1000),
    time: timeText(at),
    ...rewarded(
      sumOf(goods, ({ cents, num }) => cents * num),
      now > settlesAt,
    ),
  }
}

/** What the people whom a member has invited have bought in the last months, newest first: programmes pay for it. */
export const teamOrders = slice((mall) => {
  const shelf = mall.of(catalogue).search({})
  const random = new SeededRandom(7)
  const levels = new Map<number, MemberLevel>()
  return Array.from({ length: 47 }, (_, index): TeamOrder => {
    const buyer = random.pick(friends)
    const from = random.between(0, shelf.length - 2)
    const bought = shelf.slice(from, from + (random.between(0, 3) ? 1 : 2))
    const num = random.between(1, 2)
    const at = mall.now() - index * 1.8 * dayMs - random.between(1, 20) * hourMs
    const drawn = random.pick<MemberLevel>([1, 1, 2, 3])
    const level = levels.get(buyer.id) ?? drawn
    levels.set(buyer.id, level)
    const goods = bought.map(({ id: goods_id, name, gallery, price }) => ({
      goods_id,
      goods_name: name,
      pic_url: gallery[0],
      num,
      cents: price,
    }))
    const no = `PB2026${String(980_000 - index * 1373).padStart(8, '0')}`
    const { mobile } = buyer
    const level_name = memberLevels[level].name
    return teamOrder({ no, buyer: briefly(buyer), mobile, level_name, goods, at }, mall.now())
  })
})

/** What was bought, as most records tell it. */
export const shownGoods = ({ goods }: Pick<TeamOrder, 'goods'>) =>
  goods.map(({ goods_name, pic_url, num }) => ({ goods_name, pic_url, num }))

/** The same with what one piece costs. */
export const pricedGoods = ({ goods }: Pick<TeamOrder, 'goods'>) =>
  goods.map(({ goods_name, pic_url, num, cents }) => ({ goods_name, pic_url, num, price: priceText(cents) }))

/** The buyer, where a record tells how to reach them. */
export const reachableBuyer = ({ buyer, mobile }: Pick<TeamOrder, 'buyer' | 'mobile'>) => ({
  ...buyer,
  mobile,
})

/** The part of an amount that a programme pays, in whole cents. */
export function perCent(cents: number, rate: number) {
  return Math.round((cents * rate) / 100)
}

export const goodsIn = (lines: readonly PricedLine[]): TeamOrder['goods'] =>
  lines.map(({ goodsId, name, picture, count, price }) => ({
    goods_id: goodsId,
    goods_name: name,
    pic_url: picture,
    num: count,
    cents: price,
  }))

/** What a promoter earns by an order, in cents. */
export const commissionOf = ({ cents }: TeamOrder) => perCent(cents, memberLevels[3].earns)

export function sumOf<Row>(rows: readonly Row[], amount: (row: Row) => number) {
  return rows.reduce((sum, row) => sum + amount(row), 0)
}

/** How many pieces were bought. */
export const piecesOf = ({ goods }: { goods: readonly { num: number }[] }) => sumOf(goods, ({ num }) => num)

/** What the team has bought in a week; it is settled once it is over. */
export interface TeamWeek extends Rewarded {
  no: number
  startsAt: number
  endsAt: number
}

/** Whether something happened in a week. */
export const isIn =
  ({ startsAt, endsAt }: Pick<TeamWeek, 'startsAt' | 'endsAt'>) =>
  ({ at }: { at: number }) =>
    at >= startsAt && at < endsAt

const weekMs = 7 * dayMs

/** The same purchases by week, newest first: programmes that pay by cycles settle them. */
const teamWeeks = slice((mall) => {
  const orders = mall.of(teamOrders)
  return Array.from({ length: 12 }, (_, back): TeamWeek => {
    // The running week is half over.
    const endsAt = mall.now() + weekMs / 2 - back * weekMs
    const startsAt = endsAt - weekMs
    const bought = orders.filter(isIn({ startsAt, endsAt }))
    const cents = sumOf(bought, (order) => order.cents)
    return { no: 52 - back, startsAt, endsAt, ...rewarded(cents, back > 0) }
  })
})

/** Newcomers have invited nobody yet. */
export const hasTeam = ({ user }: Visit) => user.level > 1

/** What members have bought since the mall opened, newest first. */
const newOrders = slice((): TeamOrder[] => [])

export const buyerOf = ({ user_id: id, nickname, avatar_url, mobile, level_name }: Person) => ({
  buyer: { id, nickname, avatar_url },
  mobile,
  level_name,
})

/** A purchase that has just been paid counts for whoever has invited its buyer. */
export function countForInviter(buyer: Person, no: string, lines: readonly PricedLine[], mall: Mall) {
  const at = mall.now()
  const bought = { no, ...buyerOf(buyer), goods: goodsIn(lines), at }
  if (buyer.inviterId) mall.of(newOrders).unshift(teamOrder(bought, at))
}

/** What the friends of who calls have bought, and what theirs have. */
export function teamOrdersOf(visit: Visit) {
  const inviterOf = (id = 0) => visit.of(people).byId(id)?.inviterId
  const bought = visit.of(newOrders).filter(({ buyer }) => {
    const inviterId = inviterOf(buyer.id)
    return [inviterId, inviterOf(inviterId)].includes(visit.user.user_id)
  })
  return [...bought, ...(hasTeam(visit) ? visit.of(teamOrders) : [])]
}

/** The weeks of who calls; without a team there is only the running one. */
export function teamWeeksOf(visit: Visit) {
  const weeks = visit.of(teamWeeks)
  return hasTeam(visit) ? weeks : weeks.slice(0, 1).map((week) => ({ ...week, ...rewarded(0, false) }))
}
