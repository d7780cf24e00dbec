import { ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import type { Mall } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import { scoreCards, type HeldScoreCard } from '../money/scoreCards'
import { wallet } from '../money/wallet'
import { demoPeople, friends } from '../people/people'
import {
  scoreProject,
  scoreShop,
  type ScoreDevice,
  type ScoreProjectTerms,
  type ScoreShopStock,
  type ScoreTherapistStock,
} from '../shops/scoreShops'
import { orderBook, type Booked } from './orderBook'

interface Ordered {
  shop: ScoreShopStock
  project: ScoreProjectTerms
  therapist?: ScoreTherapistStock
  device?: ScoreDevice
  /** 0: none. */
  seat: number
  /** What the consumer card takes off, in cents. */
  discount: number
  /** One of its uses has paid. */
  card?: HeldScoreCard
  acceptedAt?: number
  refusal?: string
  /** Who has said how it was. */
  ratedBy?: number[]
}
export type ScoreOrder = Booked<Ordered>

const { unpaid, waiting, returning, inService, returned, done } = ScoreOrderStatus

export const paidCents = ({ project, discount }: Ordered) => project.cents - discount

/** In milliseconds; below 0 once the service is over. */
export const timeLeft = ({ acceptedAt = 0, project }: ScoreOrder, mall: Pick<Mall, 'now'>) =>
  acceptedAt + project.minutes * minuteMs - mall.now()

/** A service that has run its time is done. */
export const scoreStatus = (order: ScoreOrder, mall: Pick<Mall, 'now'>) =>
  order.status === inService && timeLeft(order, mall) <= 0 ? done : order.status

export function acceptScoreOrder(order: ScoreOrder, mall: Mall) {
  if (order.status === waiting) Object.assign(order, { status: inService, acceptedAt: mall.now() })
}

/** The money, or the card's use, is back within a minute. */
export function returnScoreOrder(order: ScoreOrder, refusal: string, mall: Mall) {
  Object.assign(order, { status: returning, refusal })
  mall.review(() => {
    order.status = returned
    if (order.card) mall.of(scoreCards).release(order.card)
    else mall.of(wallet).credit(order.userId, 'balance', paidCents(order), '实体店退单', { kind: 'refund' })
  })
}

function seeds(mall: Mall): (Ordered & Pick<ScoreOrder, 'status'> & Partial<ScoreOrder>)[] {
  const [shop, other] = [scoreShop(mall, 1), scoreShop(mall, 2)]
  const by = (index: number, project: number, at = shop) => ({
    shop: at,
    project: scoreProject(project),
    therapist: at.therapists[index],
    seat: 0,
    discount: 0,
  })
  const [device] = shop.devices
  const now = mall.now()
  const [neckCard] = mall.of(scoreCards).held
  return [
    { ...by(0, 1), status: waiting, createdAt: now - 8 * minuteMs },
    {
      ...by(1, 2, other),
      status: inService,
      createdAt: now - 30 * minuteMs,
      acceptedAt: now - 22 * minuteMs,
    },
    { ...by(1, 3), status: unpaid },
    {
      shop,
      project: scoreProject(4),
      device,
      seat: 3,
      discount: 1280,
      status: done,
      acceptedAt: now - dayMs,
    },
    { ...by(0, 2), status: returned, paidAt: now - dayMs, refusal: '临时有事，改天再来' },
    { ...by(1, 1), status: done, card: neckCard, acceptedAt: now - 3 * dayMs, createdAt: now - 3 * dayMs },
    // Of other members, for those who work in the shop.
    ...friends.slice(0, 6).map(({ id: userId }, index) => {
      const createdAt = now - index * 0.8 * dayMs - 12 * minuteMs
      const served = { status: done, acceptedAt: createdAt + 3 * minuteMs, ratedBy: [userId] }
      return {
        ...by(index % 2, (index % 3) + 1),
        userId,
        createdAt,
        paidAt: createdAt,
        ...(index ? served : { status: waiting }),
      }
    }),
  ]
}

/** What is ordered in the shops of the score game, as its buyers, therapists and front desks see it. */
export const scoreOrders = orderBook<Ordered>({
  seed: seeds,
  cents: (order) => (order.card ? 0 : paidCents(order)),
  states: { unpaid, paid: waiting, closed: returned },
  paid(order, mall) {
    // Whoever tries the therapist's side takes the orders there by hand.
    if (order.therapist?.userId !== demoPeople.promoter.user_id)
      mall.review(() => acceptScoreOrder(order, mall))
  },
})

const isServing = (mall: Mall, serves: (order: ScoreOrder) => boolean) =>
  mall.of(scoreOrders).all.some((order) => scoreStatus(order, mall) === inService && serves(order))

export const outOfService = 2

/** `ServingState`, or out of service. */
export function therapistState(therapist: ScoreTherapistStock, mall: Mall) {
  if (therapist.isOut) return outOfService
  return isServing(mall, (order) => order.therapist === therapist) ? 1 : 0
}

/** The same of a seat. */
export function seatState(device: ScoreDevice, seat: ScoreDevice['seats'][number], mall: Mall) {
  if (seat.isOut) return outOfService
  const isTaken = isServing(mall, (order) => order.device === device && order.seat === seat.code)
  return seat.isTaken || isTaken ? 1 : 0
}
