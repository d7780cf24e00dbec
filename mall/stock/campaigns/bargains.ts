/*
 * Runs haggling over prices: the owner's own cut takes 40% of the way down to the lowest price,
 * and the next person's cut takes the rest. Prices, the end and whether a bargain still runs are
 * worked out on each call from its cuts, its start and its order, so there is no state to keep in
 * step. Cuts are added by `take` alone, and `won` lets a bargain become an order only when nothing
 * is left to cut. The constructor plays past bargains through the same steps.
 */
import { ActivityState } from '@/editions/bargain/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, hourMs } from '../../engine/format'
import { addresses } from '../people/addresses'
import { catalogue, shelfOf, type Goods } from '../goods/goods'
import { salePrice } from '../goods/goodsReplies'
import { orders } from '../orders/orders'
import { demoPeople, people, type Person } from '../people/people'
import { campaignDays, stationery } from './campaignDays'
import { campaignId } from './campaignIds'

interface Cut {
  by: Pick<Person, 'user_id' | 'nickname' | 'avatar_url'>
  cents: number
  at: number
}

interface Bargain {
  id: number
  userId: number
  goodsId: number
  attrId: number
  startedAt: number
  /**
   * Not empty once `seed` or `start` is done. The first is the owner's, because `take` sizes a cut
   * by whether others came before it.
   */
  cuts: Cut[]
  /** 0: nobody has bought it yet. */
  orderId: number
  /** How often its owner was told that it has succeeded. */
  timesTold: number
}

/** Stationery can't be haggled over any longer. */
export function activityOf(goods: Goods, now: number) {
  const days = campaignDays(goods, now)
  const isOver = shelfOf(goods) === stationery
  // The usual days run from two days before today's midnight to five days after it; a week
  // earlier, they ended two days ago. For other goods `to` needs no check, since their days are
  // never over at `now`.
  const { from, to } = isOver ? { from: days.from - 7 * dayMs, to: days.to - 7 * dayMs } : days
  const status = isOver ? ActivityState.over : from > now ? ActivityState.coming : ActivityState.running
  return { status, start_time: from / 1000, end_time: to / 1000 }
}

const friend = { user_id: 0, nickname: '青青', avatar_url: '/static/avatar/31.svg' }

/** Prices that people have their friends cut, within a day: the owner cuts a part, and the first friend the rest. */
class Bargains {
  readonly all: Bargain[] = []

  constructor(private readonly mall: Mall) {
    // Oldest first, because `add` puts each at the front of `all`. At the start 61 is bought, 62
    // and 63 have run out, 64 is at its lowest price with 19 hours to go, and 65 still needs a
    // friend.
    this.seed({ id: 61, goodsId: 35, hoursAgo: 240, friends: [friend], isBought: true })
    this.seed({ id: 62, goodsId: 44, hoursAgo: 200 })
    this.seed({ id: 63, goodsId: 1, hoursAgo: 80 })
    this.seed({ id: 64, goodsId: 12, hoursAgo: 5, friends: [friend] })
    this.seed({ id: 65, goodsId: 3, hoursAgo: 3 })
  }

  private seed(past: {
    id: number
    goodsId: number
    hoursAgo: number
    friends?: Cut['by'][]
    isBought?: true
  }) {
    const { id, goodsId, hoursAgo, friends = [], isBought } = past
    const shopper = this.mall.of(people).byId(demoPeople.shopper.user_id)
    if (!shopper) return
    const attrId = this.mall.of(catalogue).sku(goodsId).id
    const startedAt = this.mall.now() - hoursAgo * hourMs
    const bargain = this.add({ id, userId: shopper.user_id, goodsId, attrId, startedAt })
    for (const by of [shopper, ...friends]) this.take(bargain, by, startedAt)
    if (isBought) this.buy(bargain, shopper)
  }

  private buy(bargain: Bargain, owner: Person) {
    const [address] = this.mall.of(addresses).of(owner.user_id)
    const { goodsId: goods_id, attrId: attr_id, startedAt } = bargain
    const goods = { goods_id, attr_id, num: 1, active_id: campaignId(goods_id) }
    const data = { ...goods, address_id: address?.id, marketing_type: 'Bargain' }
    const { order } = this.mall.of(orders).create(owner, data, 'buy_now')
    const day = startedAt + dayMs
    Object.assign(order, {
      isExample: true,
      createdAt: startedAt,
      paidAt: startedAt,
      receivedAt: day,
      commentedAt: day,
    })
    // From here on `orderOf` finds the order, so the bargain no longer runs.
    bargain.orderId = order.id
  }

  private add(fields: Omit<Bargain, 'cuts' | 'orderId' | 'timesTold'>) {
    const bargain: Bargain = { ...fields, cuts: [], orderId: 0, timesTold: 0 }
    this.all.unshift(bargain)
    return bargain
  }

  private take(bargain: Bargain, by: Cut['by'], at: number) {
    const { left } = this.pricesOf(bargain)
    // Example: from 10000 down to 7000, 3000 are left; the owner takes 1200 and the next person
    // 1800. Taking the whole remainder means that rounding leaves no cent over.
    const cents = bargain.cuts.length ? left : Math.round(left * 0.4)
    bargain.cuts.push({ by, cents, at })
    return cents
  }

  /** In cents. */
  pricesOf({ goodsId, attrId, cuts }: Bargain) {
    const { price } = this.mall.of(catalogue).sku(goodsId, attrId)
    const lowest = salePrice(price, undefined, 'Bargain')
    const cut = cuts.reduce((sum, { cents }) => sum + cents, 0)
    return { price, lowest, cut, left: price - lowest - cut }
  }

  endsAt({ startedAt }: Bargain) {
    return startedAt + dayMs
  }

  /** An order that was never paid leaves the bargain to its owner. */
  orderOf({ orderId }: Bargain) {
    // The number 0 skips the search. A cancelled order counts as none, so the bargain runs again
    // if its day isn't over.
    const order = orderId ? this.mall.of(orders).all.find(({ id }) => id === orderId) : undefined
    return order && !order.cancelledAt ? order : undefined
  }

  /**
   * Reaching the lowest price doesn't end a bargain: it runs until it is bought or its day is
   * over.
   */
  isRunning(bargain: Bargain) {
    return !this.orderOf(bargain) && this.mall.now() < this.endsAt(bargain)
  }

  find(id: number | string) {
    return this.all.find((bargain) => bargain.id === Number(id)) ?? refuse('砍价不存在')
  }

  ofUser(userId: number) {
    return this.all.filter((bargain) => bargain.userId === userId)
  }

  running(userId: number | undefined, goodsId: number) {
    return this.all.find(
      (bargain) => bargain.userId === userId && bargain.goodsId === goodsId && this.isRunning(bargain),
    )
  }

  start(person: Person, goodsId: number, attrId: number) {
    const goods = this.mall.of(catalogue).find(goodsId)
    if (activityOf(goods, this.mall.now()).status !== ActivityState.running) refuse('活动不在进行中')
    const known = this.running(person.user_id, goodsId)
    // Who has one running on these goods gets it back instead of a second one, even when asking
    // for another `attrId`.
    if (known) return known
    const startedAt = this.mall.now()
    const bargain = this.add({ id: this.mall.nextId(), userId: person.user_id, goodsId, attrId, startedAt })
    this.take(bargain, person, startedAt)
    return bargain
  }

  cut(bargain: Bargain, person: Person) {
    if (!this.isRunning(bargain)) refuse('砍价已结束')
    // The owner's cut from `start` counts here too, so owners can't cut their own bargain again.
    if (bargain.cuts.some(({ by }) => by.user_id === person.user_id)) refuse('您已帮TA砍过价')
    if (!this.pricesOf(bargain).left) refuse('已砍到最低价')
    return this.take(bargain, person, this.mall.now())
  }

  /** Those that wait to be bought, for the first `times` that their owner asks. */
  tellWon(userId: number, times: number) {
    const untold = this.ofUser(userId).filter(
      (bargain) => this.isRunning(bargain) && !this.pricesOf(bargain).left && bargain.timesTold < times,
    )
    // Counted only after the list is complete. With `times` at 2, a bargain told once is returned
    // again and then stands at 2; with `times` at 1 it would be left out.
    for (const bargain of untold) bargain.timesTold += 1
    return untold
  }

  /** The bargain that an order may be made of. */
  won(person: Person, id: number | string) {
    const bargain = this.find(id)
    // Somebody else's bargain gets the same answer as one that has run out or been bought.
    if (bargain.userId !== person.user_id || !this.isRunning(bargain)) refuse('砍价已结束')
    return this.pricesOf(bargain).left ? refuse('还没有砍到最低价') : bargain
  }
}

export const bargains = slice((mall) => new Bargains(mall))
