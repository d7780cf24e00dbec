import { OrderType, ServiceOrderStatus } from '@/routes/customAddons2/CardRights/records'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, midnightOf } from '../../engine/format'
import { wallet } from '../money/wallet'
import { demoPeople, friends } from '../people/people'
import { cardServiceById, mainCardById, mainCards, type MainCard } from '../shops/cardMerchants'
import { orderBook, type Booked } from './orderBook'

interface Held {
  id: number
  userId: number
  card: MainCard
  merchantId: number
  startsAt: number
  endsAt: number
}

export interface HeldMainCard extends Held {
  /** Those that came with it: each can be given away once. */
  subs: HeldSubCard[]
}

export interface HeldSubCard extends Held {
  isUsed: boolean
  /** To whom it went: they hold a card of their own since. */
  given?: { at: number; card: HeldSubCard }
}

const termOf = ({ term }: MainCard, from: number) =>
  typeof term === 'number'
    ? { startsAt: from, endsAt: from + term * dayMs }
    : { startsAt: Date.parse(`${term[0]}T00:00:00+08:00`), endsAt: Date.parse(`${term[1]}T23:59:59+08:00`) }

/** Who holds which card of which merchant. */
class MemberCards {
  /** The newest first. */
  main: HeldMainCard[] = []
  /** Sub cards that somebody was given. */
  received: HeldSubCard[] = []

  constructor(private readonly mall: Mall) {
    const { shopper, promoter } = demoPeople
    const [yearly, spring, season] = mainCards
    if (!yearly || !spring || !season) return
    const now = mall.now()
    const [friend] = friends
    this.sell(season, 2, shopper.user_id, { id: 3, from: now - 100 * dayMs })
    this.sell(spring, 1, shopper.user_id, { id: 2, from: now })
    const [given] = this.sell(yearly, 1, shopper.user_id, { id: 1, from: now - 20 * dayMs }).subs
    if (given) this.pass(given, friend.id, 61).isUsed = true

    // The shopper was given three: one is left, one used, one passed on.
    const { subs } = this.sell(yearly, 1, promoter.user_id, { id: 4, from: now - 30 * dayMs })
    const [, used, passedOn] = subs.map((sub, at) => this.pass(sub, shopper.user_id, 71 + at))
    if (used) used.isUsed = true
    if (passedOn) this.pass(passedOn, friend.id, 62)
  }

  sell(card: MainCard, merchantId: number, userId: number, past?: { id: number; from: number }) {
    const held = { userId, card, merchantId, ...termOf(card, past?.from ?? this.mall.now()) }
    const subs = Array.from({ length: card.subs }, (_, at): HeldSubCard => {
      return { ...held, id: past ? past.id * 10 + at + 1 : this.mall.nextId(), isUsed: false }
    })
    const sold: HeldMainCard = { ...held, id: past?.id ?? this.mall.nextId(), subs }
    this.main = [sold, ...this.main]
    return sold
  }

  private pass(from: HeldSubCard, userId: number, id = this.mall.nextId()) {
    const card: HeldSubCard = { ...from, id, userId, isUsed: false }
    from.given = { at: this.mall.now(), card }
    this.received = [card, ...this.received]
    return card
  }

  /** Whoever calls takes a sub card that its holder gives away. */
  take(id: number | string, { user }: Visit) {
    const card = this.sub(id)
    if (card.userId === user.user_id) refuse('不能领取自己赠送的子卡')
    if (card.given) refuse('该子卡已被领取')
    if (!this.isUsable(card)) refuse('该子卡已失效')
    return this.pass(card, user.user_id)
  }

  /** Any sub card, also one that nobody was given yet. */
  sub(id: number | string) {
    const all = [...this.received, ...this.main.flatMap(({ subs }) => subs)]
    return all.find((card) => card.id === Number(id)) ?? refuse('子卡不存在')
  }

  isUsable(card: HeldMainCard | HeldSubCard) {
    const isSpent = 'isUsed' in card && (card.isUsed || card.given !== undefined)
    return !isSpent && card.endsAt > this.mall.now()
  }
}

export const memberCards = slice((mall) => new MemberCards(mall))

/** What was ordered: a main card, or a service that a held card makes cheaper. */
export interface CardOrder {
  type: (typeof OrderType)[keyof typeof OrderType]
  /** Of the main card or the service. */
  itemId: number
  merchantId: number
  /** The card that a service is taken with; of a bought card its own, once it is paid. */
  mainId?: number
  subId?: number
}

/** In per cent of a service's price. */
const offWith = { main: 40, sub: 20 }

export function orderedItem({ type, itemId, mainId }: CardOrder) {
  if (type === OrderType.card) {
    const { cents, off, name } = mainCardById(itemId)
    return { name, cents, off }
  }
  const { cents, name, picture } = cardServiceById(itemId)
  const off = (cents * (mainId ? offWith.main : offWith.sub)) / 100
  return { name, cents, off, picture: `/static/goods/${picture}.svg` }
}

const { shopper } = demoPeople
type Seed = CardOrder & { status: number }
const ownSeeds: readonly Seed[] = [
  { type: OrderType.card, itemId: 5, merchantId: 1, status: ServiceOrderStatus.unpaid },
  { type: OrderType.service, itemId: 2, merchantId: 1, mainId: 1, status: ServiceOrderStatus.unpaid },
  { type: OrderType.service, itemId: 1, merchantId: 1, mainId: 1, status: ServiceOrderStatus.waiting },
  { type: OrderType.service, itemId: 4, merchantId: 1, mainId: 2, status: ServiceOrderStatus.done },
  { type: OrderType.service, itemId: 7, merchantId: 1, subId: 71, status: ServiceOrderStatus.refused },
  { type: OrderType.card, itemId: 1, merchantId: 1, mainId: 1, status: ServiceOrderStatus.waiting },
  { type: OrderType.card, itemId: 3, merchantId: 2, mainId: 3, status: ServiceOrderStatus.waiting },
]
const friendSeeds = friends.map(({ id: userId }, index): Seed & { id: number; userId: number } => {
  const kind =
    index % 2
      ? { type: OrderType.card, itemId: 4 - (index % 3) }
      : { type: OrderType.service, itemId: index + 1 }
  const id = ownSeeds.length + index + 1
  return { ...kind, id, merchantId: 1, userId, status: ServiceOrderStatus.waiting }
})

/** Orders of cards and of services; they wait for their payment as long as it takes. */
export const cardOrders = orderBook<CardOrder>({
  seed: (mall) => [
    // Some have been to the store today, however late it is.
    ...friendSeeds.slice(0, 5).map((order, index) => {
      const at = mall.now() - ((mall.now() - midnightOf(mall.now())) * (index + 1)) / 6
      return { ...order, createdAt: at, paidAt: at }
    }),
    ...ownSeeds.map((order, index) => ({ ...order, id: index + 1, userId: shopper.user_id })),
    ...friendSeeds.slice(5),
  ],
  cents(order) {
    const { cents, off } = orderedItem(order)
    return cents - off
  },
  payWithin: Infinity,
  states: { unpaid: ServiceOrderStatus.unpaid, paid: ServiceOrderStatus.waiting, closed: -1 },
  paid(order, mall) {
    const cards = mall.of(memberCards)
    if (order.type === OrderType.card)
      order.mainId = cards.sell(mainCardById(order.itemId), order.merchantId, order.userId).id
    else if (order.subId) cards.sub(order.subId).isUsed = true
  },
})

/** A merchant doesn't give the service: its buyer gets money and sub card back. */
export function refuseService(order: Booked<CardOrder>, mall: Mall) {
  const { cents, off } = orderedItem(order)
  order.status = ServiceOrderStatus.refused
  if (order.subId) mall.of(memberCards).sub(order.subId).isUsed = false
  mall.of(wallet).credit(order.userId, 'balance', cents - off, '会员卡服务退单', { kind: 'refund' })
}
