/*
 * Lets people wait in queues, which they leave in one of two ways: enough newcomers behind push
 * the head out, or enough boosts let a place go from wherever it stands. The order of `places` is
 * the order of each queue, and a place that has left stays in the list, marked by `left`, so that
 * its history can still be shown. Boosts are paid for from an allowance that is worked out from
 * paid orders and compared with the boosts already found on the places.
 */
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { orders } from '../orders/orders'
import { demoPeople } from '../people/people'

export interface QueueActivity {
  id: number
  title: string
  state: 'coming' | 'running' | 'ended'
  goodsId: number
  /** So many who come later let the head of the queue leave. */
  newcomers?: number
  /** So many boosts let a place leave; else it has to reach 100%. */
  boosters?: number
  /** In cents; without it a coupon is given. */
  commission?: number
}

export interface QueueBoost {
  /** Nobody: the mall itself. */
  userId?: number
  value: number
  at: number
}

export interface QueuePlace {
  id: number
  activity: QueueActivity
  userId: number
  joinedAt: number
  boosts: QueueBoost[]
  /**
   * Absent while the place is still in its queue; once it is set, the place no longer counts for
   * ranks, newcomers or boosts.
   */
  left?: { by: 'ranking' | 'boost'; at: number }
}

export const queueCoupon = '满100减20优惠券'

const activities: QueueActivity[] = [
  { id: 1, title: '新年排队免单', state: 'running', goodsId: 1, newcomers: 5, commission: 3000 },
  { id: 2, title: '春茶助力排位', state: 'running', goodsId: 3, boosters: 8 },
  { id: 3, title: '元宵排队有礼', state: 'coming', goodsId: 5, newcomers: 3, commission: 1800 },
  { id: 4, title: '双十二排队返现', state: 'ended', goodsId: 4, newcomers: 4, commission: 2000 },
]

/**
 * In per cent, so five boosts fill a place of an activity without `boosters`. One with 8
 * `boosters` still needs all eight, although `boostedBy` stops at 100 after five.
 */
const boostValue = 20
const teaCategory = 1

/** The queues that people join by a code, and in which others boost them. */
class CodeQueues {
  readonly activities = activities
  readonly places: QueuePlace[]

  constructor(private readonly mall: Mall) {
    const { shopper, newcomer, promoter } = demoPeople
    const now = mall.now()
    const place = (id: number, activityId: number, userId: number, days: number): QueuePlace => ({
      id,
      activity: this.activity(activityId),
      userId,
      joinedAt: now - days * dayMs,
      boosts: [],
    })
    const former = place(103, 4, shopper.user_id, 20)
    former.boosts.push({ userId: newcomer.user_id, value: boostValue, at: now - 19 * dayMs })
    former.left = { by: 'ranking', at: now - 18 * dayMs }
    const second = place(102, 1, shopper.user_id, 2)
    second.boosts.push(
      { userId: promoter.user_id, value: boostValue, at: now - dayMs },
      { value: 10, at: now - dayMs / 2 },
    )
    // Within an activity the earlier one has to stand first: 101 joined a day before 102 and so is
    // the head of activity 1. Place 102 starts with 20 + 10 = 30 per cent.
    this.places = [place(101, 1, promoter.user_id, 3), second, former, place(104, 2, shopper.user_id, 1)]
  }

  activity(id: number) {
    return this.activities.find((one) => one.id === id) ?? refuse('活动不存在')
  }

  place(id: number) {
    return this.places.find((one) => one.id === id) ?? refuse('排位不存在')
  }

  private queueOf({ id }: QueueActivity) {
    return this.places.filter(({ activity, left }) => activity.id === id && !left)
  }

  /** 1 is the head; who has left was there. */
  rankOf(place: QueuePlace) {
    return place.left ? 1 : this.queueOf(place.activity).indexOf(place) + 1
  }

  /** In per cent. */
  boostedBy = ({ boosts }: QueuePlace) =>
    Math.min(
      100,
      boosts.reduce((sum, { value }) => sum + value, 0),
    )

  /** How near the head of a queue is to leaving it, in per cent. */
  exitProgress({ activity }: QueuePlace) {
    // The head itself doesn't count. With two places in activity 1, one is behind: 1 of 5
    // newcomers gives 20. The result belongs to the whole queue, whichever of its places is
    // passed.
    const behind = this.queueOf(activity).length - 1
    return activity.newcomers ? Math.min(100, Math.round((behind / activity.newcomers) * 100)) : 0
  }

  join(userId: number, activityId: number) {
    const activity = this.activity(activityId)
    if (activity.state !== 'running') refuse(activity.state === 'ended' ? '活动已结束' : '活动未开始')
    // Only places still in the queue count, so somebody who has left may join again.
    if (this.queueOf(activity).some((place) => place.userId === userId)) refuse('您已参与该活动')
    const now = this.mall.now()
    const place: QueuePlace = { id: this.mall.nextId(), activity, userId, joinedAt: now, boosts: [] }
    this.places.push(place)
    // Read after the push, so that the newcomer counts as well. With 5 `newcomers`, the sixth
    // place in the queue sends the head off; five remain, and the next to join sends off the next
    // head. At most one leaves per join.
    const [head, ...behind] = this.queueOf(activity)
    if (head && activity.newcomers && behind.length >= activity.newcomers)
      head.left = { by: 'ranking', at: now }
    return place
  }

  boost(userId: number, placeId: number) {
    const place = this.place(placeId)
    if (place.userId === userId) refuse('不能为自己助力')
    if (place.left || place.activity.state !== 'running') refuse('该排位已出局')
    // One person may boost the same place several times, as long as their allowance lasts.
    if (this.countsOf(userId) <= this.spentBy(userId).length) refuse('助力次数不足')
    const at = this.mall.now()
    place.boosts.push({ userId, value: boostValue, at })
    const { boosters } = place.activity
    // The new boost is already in the list and counts. From 30 per cent, a place of activity 1
    // needs four more: 50, 70, 90, and then the cap of 100.
    const isFull = boosters ? place.boosts.length >= boosters : this.boostedBy(place) >= 100
    if (isFull) place.left = { by: 'boost', at }
    return { place, value: boostValue }
  }

  /** Whose purchase earns boosts. */
  goods() {
    return this.mall.of(catalogue).search({ categoryId: teaCategory })
  }

  /** Paid purchases of these goods, with how many boosts each has earned. */
  earnings(userId: number) {
    const earning = new Set(this.goods().map(({ id }) => id))
    return this.mall
      .of(orders)
      .ofUser(userId)
      .filter(({ paidAt }) => paidAt)
      .map((order) => ({
        order,
        count: order.price.lines
          .filter(({ goodsId }) => earning.has(goodsId))
          .reduce((sum, line) => sum + line.count, 0),
      }))
      .filter(({ count }) => count)
  }

  /** One is given to each new member. */
  countsOf(userId: number) {
    // The sum starts at 1 for the gift. Two paid pieces of tea make it 3, however many orders they
    // came in.
    return this.earnings(userId).reduce((sum, { count }) => sum + count, 1)
  }

  spentBy(userId: number) {
    // Boosts by the mall have no `userId` and so use up nobody's allowance.
    return this.places.flatMap((place) =>
      place.boosts.filter((boost) => boost.userId === userId).map(({ at }) => ({ place, at })),
    )
  }
}

export const codeQueues = slice((mall) => new CodeQueues(mall))
