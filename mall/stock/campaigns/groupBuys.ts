import { GroupBuyStatus } from '@/editions/groupBuy/api'
import { SaleState } from '@/utils/api/records/goods'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { catalogue, type Goods } from '../goods/goods'
import { kindOrders } from '../orders/kindOrders'
import { orders, sendWithGroup, type Order } from '../orders/orders'
import { demoPeople, people } from '../people/people'
import { campaignDays, isComing } from './campaignDays'
import { campaignId } from './campaignIds'

/** As `marketing_type` of the orders. */
export type GroupBuyKind = 'GroupBuy' | 'GroupBuyCopy' | 'GroupBuyRebate'

interface Group {
  id: number
  goodsId: number
  openedAt: number
  /** Who was in it before anybody of the demo came. */
  strangers: { avatar_url: string }[]
  orderIds: number[]
}

/** How many it takes to buy these goods. */
export const groupSize = (goodsId: number) => 2 + (goodsId % 3)

export const activityState = (goods: Goods, now: number) =>
  isComing(goods, now) ? SaleState.coming : SaleState.running

/** When the goods are sold to groups. */
export function activityTimes(goods: Goods, now: number) {
  const { from, to } = campaignDays(goods, now)
  return { start_at: from / 1000, end_at: to / 1000 }
}

const groupsOfStrangers = 14
/** Above the numbers of orders, which the groups that they open get. */
const firstOfStrangers = 1_000_000
const stranger = (id: number) => ({ avatar_url: `/static/avatar/${id}.svg` })

/** People who buy the same goods together, within a day. */
class GroupBuys {
  private readonly groups = new Map<number, Group>()
  private readonly seeded = new Set<number>()

  constructor(
    private readonly mall: Mall,
    past: readonly Order[],
  ) {
    for (const order of past) this.seedPast(order)
  }

  /** Of the shopper's older orders one group has failed, the newest are still open, and all others were full. */
  private seedPast(order: Order) {
    const goodsId = order.price.lines[0]?.goodsId ?? 0
    order.marketingId = campaignId(goodsId)
    const missing = order.cancelledAt || this.mall.now() - order.createdAt < dayMs ? 1 : 0
    const strangers = Array.from({ length: groupSize(goodsId) - 1 - missing }, (_, at) => stranger(at + 3))
    this.groups.set(order.id, {
      id: order.id,
      goodsId,
      openedAt: order.createdAt,
      strangers,
      orderIds: [order.id],
    })
    // A group that fails gets its money back: its orders were paid, and are closed.
    if (order.cancelledAt) order.paidAt = order.createdAt
  }

  private seedOpen(goodsId: number) {
    if (this.seeded.has(goodsId)) return
    this.seeded.add(goodsId)
    for (let index = 0; index < groupsOfStrangers; index += 1) {
      const id = firstOfStrangers + goodsId * 100 + index
      const count = 1 + (index % (groupSize(goodsId) - 1))
      this.groups.set(id, {
        id,
        goodsId,
        openedAt: this.mall.now() - index * 0.06 * dayMs,
        strangers: Array.from({ length: count }, (_, at) => stranger(goodsId + index + at)),
        orderIds: [],
      })
    }
  }

  find(id: number | string) {
    if (Number(id) >= firstOfStrangers) this.seedOpen(Math.floor((Number(id) - firstOfStrangers) / 100))
    return this.groups.get(Number(id)) ?? refuse('拼团不存在')
  }

  /** Without those that their buyers have deleted. */
  private ordersIn({ orderIds }: Group) {
    return this.mall.of(orders).all.filter(({ id }) => orderIds.includes(id))
  }

  private paidOrders(group: Group) {
    return this.ordersIn(group).filter(({ paidAt }) => paidAt)
  }

  /** The first has opened it. */
  members(group: Group) {
    const buyers = this.paidOrders(group)
      .sort((one, other) => one.paidAt - other.paidAt)
      .map(({ userId }) => this.mall.of(people).byId(userId))
    return [...group.strangers, ...buyers].map((member, index) => ({
      avatar_url: member?.avatar_url ?? '',
      is_commander: index === 0,
      is_creator: Number(index === 0),
    }))
  }

  missing(group: Group) {
    return Math.max(0, groupSize(group.goodsId) - this.members(group).length)
  }

  secondsLeft({ openedAt }: Group) {
    return Math.max(0, Math.floor((openedAt + dayMs - this.mall.now()) / 1000))
  }

  stateOf(group: Group): number {
    if (!this.missing(group)) return GroupBuyStatus.formed
    return this.secondsLeft(group) ? GroupBuyStatus.open : GroupBuyStatus.failed
  }

  endedAt(group: Group) {
    if (this.stateOf(group) === GroupBuyStatus.failed) return group.openedAt + dayMs
    return Math.max(group.openedAt, ...this.paidOrders(group).map(({ paidAt }) => paidAt))
  }

  /** When the group of an order was full, or 0. */
  fullAt({ id }: Order) {
    const group = [...this.groups.values()].find(({ orderIds }) => orderIds.includes(id))
    return group && !this.missing(group) ? this.endedAt(group) : 0
  }

  orderIn(group: Group, userId?: number) {
    return this.paidOrders(group).find((order) => order.userId === userId)
  }

  /** Those that can be joined, the newest first. */
  openOf(goodsId: number) {
    const goods = this.mall.of(catalogue).find(goodsId)
    if (isComing(goods, this.mall.now())) return []
    this.seedOpen(goodsId)
    return [...this.groups.values()]
      .filter((group) => group.goodsId === goodsId && this.members(group).length > 0)
      .filter((group) => this.stateOf(group) === GroupBuyStatus.open)
      .sort((one, other) => other.openedAt - one.openedAt)
  }

  /** Refuses who can't join; without a group's number there is nothing to refuse. */
  check(groupId: number, userId: number) {
    if (!groupId) return
    const group = this.find(groupId)
    if (this.stateOf(group) !== GroupBuyStatus.open) refuse('该团已结束，请选择其他拼团')
    if (this.orderIn(group, userId)) refuse('您已在该团中')
  }

  /** An order joins a group, or opens one that gets its number. It counts once it is paid. */
  enter(orderId: number, groupId: number) {
    const order = this.mall.of(orders).find(orderId)
    const group = groupId
      ? this.find(groupId)
      : {
          id: orderId,
          goodsId: order.price.lines[0]?.goodsId ?? 0,
          openedAt: order.createdAt,
          strangers: [],
          orderIds: [],
        }
    group.orderIds.push(orderId)
    this.groups.set(group.id, group)
    return group
  }

  /** What somebody has bought in groups, the newest first; orders that were never paid are gone. */
  ofUser(userId: number) {
    return [...this.groups.values()]
      .flatMap((group) => this.ordersIn(group).map((order) => ({ group, order })))
      .filter(({ order }) => order.userId === userId && (order.paidAt || !order.cancelledAt))
      .map(({ group, order }) => ({
        group,
        order,
        status: order.paidAt ? this.stateOf(group) : GroupBuyStatus.unpaid,
      }))
      .sort((one, other) => other.order.createdAt - one.order.createdAt)
  }
}

function groupBuysOf(kind: GroupBuyKind, firstId: number, goodsIds: readonly number[]) {
  const past = kindOrders(kind, firstId, goodsIds)
  const book = slice((mall) => new GroupBuys(mall, mall.of(past).ofUser(demoPeople.shopper.user_id)))
  sendWithGroup(kind, (order, mall) => mall.of(book).fullAt(order))
  return book
}

export const groupBuys = {
  GroupBuy: groupBuysOf('GroupBuy', 911, [3, 7, 12]),
  GroupBuyCopy: groupBuysOf('GroupBuyCopy', 921, [5, 9, 14]),
  GroupBuyRebate: groupBuysOf('GroupBuyRebate', 931, [6, 15, 21]),
}
