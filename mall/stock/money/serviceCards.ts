import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from '../people/people'
import { serviceCards } from '../people/workers'

/** A card for several uses of services, as it is sold. */
export interface SoldServiceCard {
  id: number
  name: string
  services: { name: string; count: number; cents: number }[]
  cents: number
  listCents: number
  /** How often it can be used. */
  uses: number
  /** For so long after the purchase. */
  days: number
  isOnSale: boolean
}

export interface HeldServiceCard {
  id: number
  userId: number
  card: SoldServiceCard
  /** Of its purchase; bookings name it by that. */
  no: string
  boughtAt: number
  endsAt: number
  /** Uses left. */
  left: number
  /** By the mall's staff. */
  isStopped?: boolean
}

const onSale = serviceCards.map(({ id, name, services }, index): SoldServiceCard => {
  const listCents = services.reduce((sum, { count, cents }) => sum + count * cents, 0)
  return {
    id,
    name,
    services,
    listCents,
    cents: Math.round(listCents / 1250) * 1000,
    uses: services.reduce((sum, { count }) => sum + count, 0),
    days: index % 2 ? 365 : 180,
    isOnSale: index !== 5,
  }
})

const firstOfStores = serviceCards.findIndex(({ isOfStores }) => isOfStores)
/** With this one the shopper has booked at a store. */
export const storeCard = 'SC5'

/** Each code that was given away makes one card. */
export const exchangeCode = 'QH2027'

export class HeldServiceCards {
  readonly onSale = onSale
  /** The newest first. */
  held: HeldServiceCard[] = []
  private readonly codes = new Map([[exchangeCode, onSale[3]]])

  constructor(private readonly mall: Mall) {
    const { user_id } = demoPeople.shopper
    const pasts = [
      { days: 30, left: 9 },
      { days: 400 },
      { days: 90, left: 0 },
      { days: 10, isStopped: true },
      { days: 20, left: 2, place: firstOfStores },
    ]
    for (const [index, { days, place = index, ...past }] of pasts.entries()) {
      const card = onSale[place]
      if (!card) continue
      const boughtAt = mall.now() - days * dayMs
      const endsAt = boughtAt + card.days * dayMs
      // The same numbers at each start: samples lead to them.
      Object.assign(this.give(card, user_id), {
        id: index + 1,
        no: `SC${index + 1}`,
        boughtAt,
        endsAt,
        ...past,
      })
    }
  }

  find(id: number | string) {
    return this.onSale.find((card) => card.id === Number(id)) ?? refuse('次卡不存在')
  }

  give(card: SoldServiceCard, userId: number) {
    const id = this.mall.nextId()
    const now = this.mall.now()
    const held: HeldServiceCard = {
      id,
      userId,
      card,
      no: `SC${now}${id}`,
      boughtAt: now,
      endsAt: now + card.days * dayMs,
      left: card.uses,
    }
    this.held = [held, ...this.held]
    return held
  }

  exchange(code: string, userId: number) {
    const card = this.codes.get(code) ?? refuse(`兑换码不正确或已使用，演示可用 ${exchangeCode}`)
    this.codes.delete(code)
    return this.give(card, userId)
  }

  of({ user }: Visit) {
    return this.held.filter(({ userId }) => userId === user.user_id)
  }

  own(id: number | string, visit: Visit) {
    return this.of(visit).find((card) => card.id === Number(id)) ?? refuse('次卡不存在')
  }

  /** The card of a purchase, to book with. */
  usable(no: string | undefined, visit: Visit) {
    const held = this.of(visit).find((card) => card.no === no) ?? refuse('次卡不存在')
    if (held.isStopped || held.left < 1 || held.endsAt < this.mall.now()) refuse('该次卡已失效')
    return held
  }
}

export const heldServiceCards = slice((mall) => new HeldServiceCards(mall))
