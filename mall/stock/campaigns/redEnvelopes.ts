/*
 * Keeps the red packets that members have received and pays each newly given one into their wallet
 * balance. A packet comes from opening a running activity or from claiming the popup's offer, and
 * both ways end in the same private step that records and credits it. The popup's other offer
 * raises a quota instead. Received packets are the shared record: the sum, the once-per-activity
 * check and the quota that is left are all worked out from them.
 */
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { SeededRandom } from '../../engine/random'
import { demoPeople } from '../people/people'
import { sumOf } from '../people/teamOrders'
import { wallet } from '../money/wallet'

export interface EnvelopeActivity {
  id: number
  name: string
  picture: string
  state: 'coming' | 'running' | 'ended'
  /** Only who has scanned its code in a shop may open a packet. */
  needsScan?: boolean
}

export interface Envelope {
  userId: number
  at: number
  cents: number
  /** Without one it is a member's daily share. */
  activity?: EnvelopeActivity
}

const activities: EnvelopeActivity[] = [
  { id: 1, name: '元旦开门红', picture: '/static/activity/red-bg.svg', state: 'running' },
  {
    id: 2,
    name: '门店扫码 & 有礼',
    picture: '/static/activity/shop-bg.svg',
    state: 'running',
    needsScan: true,
  },
  { id: 3, name: '春节团圆红包', picture: '/static/activity/spring-bg.svg', state: 'coming' },
  { id: 4, name: '双十二感恩红包', picture: '/static/activity/winter-bg.svg', state: 'ended' },
]

/** What a claimed quota lets a member receive by daily shares. */
const quotaCents = 8800

/** Red packets of the members who bring buyers; their amounts go to the balance. */
class RedEnvelopes {
  readonly activities = activities
  /** Newest first. */
  readonly received: Envelope[] = []
  private readonly quotas = new Map<number, number>()
  private readonly scans = new Set<string>()
  /** Who has claimed what the popup offers. */
  private readonly claims = new Set<string>()
  private readonly random = new SeededRandom(16)

  /**
   * Goes from the oldest packet to the newest, because each unshift puts its packet in front. The
   * one of 20 days ago belongs to an activity; the others are daily shares of 221, 210 and 199
   * cents, so the shopper starts with 8800 - 630 = 8170 cents of quota. These seeds do not credit
   * the wallet.
   */
  constructor(private readonly mall: Mall) {
    // Picked by position, so the ended activity has to stay fourth in the list.
    const [, , , ended] = activities
    const userId = demoPeople.shopper.user_id
    this.quotas.set(userId, quotaCents)
    for (const days of [20, 3, 2, 1]) {
      const activity = days === 20 ? ended : undefined
      this.received.unshift({ userId, at: mall.now() - days * dayMs, cents: 188 + days * 11, activity })
    }
  }

  of(userId: number) {
    return this.received.filter((one) => one.userId === userId)
  }

  sum(userId: number) {
    return sumOf(this.of(userId), ({ cents }) => cents)
  }

  /**
   * What is left of the claimed quota: packets of an activity do not use it up, those without one
   * do.
   */
  quota(userId: number) {
    const daily = this.of(userId).filter(({ activity }) => !activity)
    return (this.quotas.get(userId) ?? 0) - sumOf(daily, ({ cents }) => cents)
  }

  find(id: unknown) {
    return this.activities.find((one) => one.id === Number(id)) ?? refuse('活动不存在')
  }

  scan(userId: number, id: unknown) {
    const activity = this.find(id)
    if (activity.state !== 'running') refuse(activity.state === 'ended' ? '活动已结束' : '活动未开始')
    this.scans.add(`${userId}:${activity.id}`)
  }

  open(userId: number, id: unknown) {
    const activity = this.find(id)
    if (activity.state !== 'running') refuse('活动未在进行中')
    if (activity.needsScan && !this.scans.has(`${userId}:${activity.id}`)) refuse('请先扫描门店的活动码')
    // Compares the objects themselves, which works because packets keep a reference to the entry
    // of the activities list.
    if (this.of(userId).some((one) => one.activity === activity)) refuse('您已领取过该活动的红包')
    return this.give(userId, activity)
  }

  offers(userId: number, kind: 'redpack' | 'quota') {
    return !this.claims.has(`${userId}:${kind}`)
  }

  /**
   * Each kind can be claimed once per member. The result is in cents for both kinds: the amount of
   * the packet, or the quota that was added.
   */
  claim(userId: number, kind: 'redpack' | 'quota') {
    if (!this.offers(userId, kind)) refuse('您已领取过了')
    this.claims.add(`${userId}:${kind}`)
    if (kind === 'redpack') return this.give(userId).cents
    this.quotas.set(userId, (this.quotas.get(userId) ?? 0) + quotaCents)
    return quotaCents
  }

  private give(userId: number, activity?: EnvelopeActivity) {
    const envelope = { userId, at: this.mall.now(), cents: this.random.between(88, 888), activity }
    this.received.unshift(envelope)
    this.mall.of(wallet).credit(userId, 'balance', envelope.cents, '红包活动')
    return envelope
  }
}

export const redEnvelopes = slice((mall) => new RedEnvelopes(mall))
