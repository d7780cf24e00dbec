import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from '../people/people'

/** A service card of the score game on sale: so many uses of some of its projects. */
export interface ScoreCard {
  id: number
  name: string
  cents: number
  listCents: number
  uses: number
  /** For so long after the purchase. */
  days: number
  /** One of the system's own pictures. */
  background: string
  sold: number
  isOnSale: boolean
}

export interface HeldScoreCard {
  id: number
  userId: number
  card: ScoreCard
  no: string
  startsAt: number
  endsAt: number
  /** Uses left. */
  left: number
}

const background = (index: number) => `/addons/ScoreSecondaryCard/background${(index % 3) + 1}.png`

const onSale = (
  [
    ['肩颈舒缓次卡', 99_800, 134_400, 8, 180],
    ['全身调理次卡', 158_000, 214_400, 8, 365],
    ['艾灸养护次卡', 58_800, 78_400, 6, 90],
    ['新客体验次卡', 9_900, 16_800, 1, 30],
  ] as const
).map(([name, cents, listCents, uses, days], index): ScoreCard => ({
  id: index + 1,
  name,
  cents,
  listCents,
  uses,
  days,
  background: background(index),
  sold: 326 - index * 57,
  isOnSale: index !== 3,
}))

/** The service cards of the score game: those on sale, and who holds some. */
export class ScoreCards {
  readonly onSale = onSale
  /** The newest first. */
  held: HeldScoreCard[] = []

  constructor(private readonly mall: Mall) {
    const [neck, body, warmth] = onSale
    const { user_id } = demoPeople.shopper
    if (!neck || !body || !warmth) return
    // The same numbers at each start: samples lead to them.
    Object.assign(this.give(warmth, user_id), {
      id: 1,
      startsAt: mall.now() - 91 * dayMs,
      endsAt: mall.now() - dayMs,
    })
    const startsAt = mall.now() - 30 * dayMs
    Object.assign(this.give(body, user_id), { id: 2, left: 5, startsAt })
    Object.assign(this.give(neck, user_id), { id: 3, left: 3, startsAt })
  }

  find(id: number | string) {
    return this.onSale.find((card) => card.id === Number(id)) ?? refuse('次卡不存在')
  }

  give(card: ScoreCard, userId: number) {
    const now = this.mall.now()
    const id = this.mall.nextId()
    const held: HeldScoreCard = {
      id,
      userId,
      card,
      no: `SG${now.toString().slice(2, 10)}${id}`,
      startsAt: now,
      endsAt: now + card.days * dayMs,
      left: card.uses,
    }
    this.held = [held, ...this.held]
    return held
  }

  isUsable({ left, endsAt }: HeldScoreCard) {
    return left > 0 && endsAt > this.mall.now()
  }

  of({ user }: Visit) {
    return this.held.filter(({ userId }) => userId === user.user_id)
  }

  own(id: number | string, visit: Visit) {
    return this.of(visit).find((card) => card.id === Number(id)) ?? refuse('次卡不存在')
  }

  /** Pays an order with one use. */
  use(held: HeldScoreCard) {
    if (!this.isUsable(held)) refuse('该次卡已失效')
    held.left -= 1
  }

  /** The order was given back. */
  release(held: HeldScoreCard) {
    held.left += 1
  }
}

export const scoreCards = slice((mall) => new ScoreCards(mall))
