/*
 * Records through which two providers an order was bought, and ships such orders parcel by parcel.
 * The orders themselves, with payment state and shipments, live in the `orders` slice, and `ship`
 * writes to them there. Lookups by buyer or seller go through `all`, so an order shows up only
 * once it is both declared and paid. `salesOf` joins what a provider ships with the orders of
 * their team, and `servedBy` groups that list by buyer, relying on its order.
 */
import { SendStatus, type ShipmentRequest } from '@/routes/customAddons2/SuperOrder/api'
import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, timeText } from '../../engine/format'
import { addresses } from '../people/addresses'
import { carts } from './cart'
import { catalogue } from '../goods/goods'
import { orderById } from './orderBook'
import { orders, type Order } from './orders'
import { carriers } from './parcels'
import { demoPeople, people } from '../people/people'
import { ownManager, serviceProviders, type Provider } from '../people/serviceProviders'
import { buyerOf, perCent, reachableBuyer, teamOrdersOf } from '../people/teamOrders'

interface Declaration {
  manager: Provider
  /** Who ships it. */
  seller: Provider
}

type Wanted = Pick<ShipmentRequest, 'express_id' | 'express_no' | 'goods_data'>

/** Links and samples lead to them. */
const firstOrderId = 981

/** Orders that were bought through service providers, who ship them in as many parcels as they like. */
export class Declarations {
  /**
   * Keyed by order id, so an id has to be final before `declare` is called.
   */
  private readonly byOrder = new Map<number, Declaration>()

  constructor(private readonly mall: Mall) {
    this.seed()
  }

  declare(orderId: number, providers: Declaration) {
    this.byOrder.set(orderId, providers)
  }

  /**
   * Refuses an order that was never declared; callers that start from `all` can't run into that.
   */
  of({ id }: Pick<Order, 'id'>) {
    return this.byOrder.get(id) ?? refuse('订单不存在')
  }

  /** Those that are paid, the newest first. */
  get all() {
    const declared = this.mall.of(orders).all.filter(({ id, paidAt }) => paidAt && this.byOrder.has(id))
    return declared.sort((a, b) => b.createdAt - a.createdAt)
  }

  boughtBy(userId: number) {
    return this.all.filter((order) => order.userId === userId)
  }

  soldBy(userId: number) {
    return this.all.filter((order) => this.of(order).seller.user.id === userId)
  }

  /** An order of who calls, as its buyer or as who ships it. */
  own(id: number | string, { user }: Visit) {
    return orderById([...this.boughtBy(user.user_id), ...this.soldBy(user.user_id)], id)
  }

  /** How many of each line are still to be shipped. */
  waiting({ price, shipments = [] }: Order) {
    // Parcels are matched to lines by position, so an order's lines must keep their order. A line
    // of 3 with parcels of 1 and 1 leaves 1.
    return price.lines.map(({ count }, line) =>
      shipments.reduce((left, { counts }) => left - (counts[line] ?? 0), count),
    )
  }

  /**
   * A paid order with a parcel counts as partly shipped, because `ship` tells `orders` only when
   * nothing is left. Every status other than paid and shipped comes out as received.
   */
  statusOf(order: Order): number {
    const status = this.mall.of(orders).statusOf(order)
    if (status === OrderStatus.paid) return order.shipments ? SendStatus.partlyShipped : SendStatus.waiting
    return status === OrderStatus.shipped ? SendStatus.shipped : SendStatus.received
  }

  ship(order: Order, { express_id, express_no, goods_data }: Wanted) {
    // One count per line, 0 for goods the request doesn't name: for lines of goods 4 and 8, a
    // request for 3 of goods 4 becomes [3, 0].
    const counts = order.price.lines.map(
      ({ goodsId }) => goods_data.find(({ goods_id }) => goods_id === goodsId)?.num ?? 0,
    )
    const isRight = (most: number, line: number) => {
      const count = counts[line] ?? 0
      return Number.isInteger(count) && count >= 0 && count <= most
    }
    // Checked before anything is written, so a refused parcel leaves the order unchanged. A parcel
    // of zeros alone would otherwise make the order look partly shipped.
    if (!this.waiting(order).every(isRight) || counts.every((count) => count === 0)) refuse('发货数量不正确')
    const carrier = carriers.find((one) => one.express_id === express_id) ?? refuse('请选择物流公司')
    const waybill = { carrier: carrier.name, number: express_no }
    order.shipments = [...(order.shipments ?? []), { at: this.mall.now(), waybill, counts }]
    // `waiting` now includes the new parcel. With 3 and 1 ordered, [3, 0] leaves [0, 1] and
    // nothing is sent on; [0, 1] then leaves [0, 0], and `send` gets this last waybill.
    if (this.waiting(order).every((left) => left === 0)) this.mall.of(orders).send(order, waybill)
  }

  private seed() {
    const { shopper, promoter } = demoPeople
    const buyer = this.mall.of(people).byId(shopper.user_id)
    const [home] = this.mall.of(addresses).of(shopper.user_id)
    const manager = this.mall.of(serviceProviders).byId(301)
    const seller = this.mall.of(serviceProviders).byId(promoter.user_id)
    if (!buyer || !home || !manager || !seller) return
    type Counts = Record<number, number>
    const past: { days: number; goods: Counts; parcels?: Counts[]; isReceived?: true }[] = [
      { days: 26, goods: { 31: 2 }, parcels: [{ 31: 2 }], isReceived: true },
      { days: 5, goods: { 4: 3, 8: 1 }, parcels: [{ 4: 3 }, { 8: 1 }] },
      { days: 0.3, goods: { 3: 5, 6: 2 } },
    ]
    past.forEach(({ days, goods, parcels = [], isReceived }, index) => {
      const lines = Object.entries(goods).map(([goodsId, count]) => {
        const attrId = this.mall.of(catalogue).sku(goodsId).id
        return { goodsId: Number(goodsId), attrId, count }
      })
      for (const line of lines) this.mall.of(carts).set(buyer.user_id, line)
      const data = {
        attr_ids: lines.map(({ attrId }) => attrId),
        address_id: home.id,
        marketing_type: 'SuperOrder',
      }
      const { order } = this.mall.of(orders).create(buyer, data, 'cart')
      const createdAt = this.mall.now() - days * dayMs
      // The fixed id comes before `declare`, which uses it as key, and `ship`, whose waybill
      // number contains it. The examples become 981, 982 and 983.
      Object.assign(order, { id: firstOrderId + index, isExample: true, createdAt, paidAt: createdAt })
      this.declare(order.id, { manager, seller })
      parcels.forEach((counts, parcel) => {
        const goods_data = Object.entries(counts).map(([id, num]) => ({ goods_id: Number(id), num }))
        this.ship(order, { express_id: 1, express_no: `SF2612${order.id}${parcel}`, goods_data })
      })
      // `ship` stamps parcels with the current time, so the examples are dated back to a day after
      // their order.
      for (const shipment of order.shipments ?? []) shipment.at = createdAt + dayMs
      if (isReceived) order.receivedAt = createdAt + 4 * dayMs
    })
  }
}

export const declarations = slice((mall) => new Declarations(mall))

/** What somebody has bought through who calls, who is paid for it. */
interface Sale {
  buyer: ReturnType<typeof reachableBuyer>
  at: number
  /** What the provider gets, in cents. */
  cents: number
  isSettled: boolean
  type: string
}

/** The sales of who calls, newest first; none before somebody is a provider. */
export function salesOf(visit: Visit): Sale[] {
  const me = visit.of(serviceProviders).byId(visit.user.user_id)
  if (!me) return []
  const shipped = visit
    .of(declarations)
    .soldBy(me.user.id)
    .flatMap((order) => {
      const buyer = visit.of(people).byId(order.userId)
      if (!buyer) return []
      return {
        buyer: reachableBuyer(buyerOf(buyer)),
        at: order.createdAt,
        cents: perCent(order.price.goods, 8),
        isSettled: order.receivedAt > 0,
        type: '销售服务奖',
      }
    })
  // Team orders earn 2 per cent instead of 8, and only those later than the provider's `since`
  // count.
  const looked = teamOrdersOf(visit)
    .filter(({ at }) => at > me.since)
    .map((order) => ({
      buyer: reachableBuyer(order),
      at: order.at,
      cents: perCent(order.cents, 2),
      isSettled: order.isSettled,
      type: '管理服务奖',
    }))
  return [...shipped, ...looked].sort((one, other) => other.at - one.at)
}

/** The buyers of who calls, with how often they were served. */
export function servedBy(visit: Visit) {
  const sales = salesOf(visit)
  // A set keeps the order of first sight, so buyers come out by their latest sale, newest first.
  const ids = [...new Set(sales.map(({ buyer }) => buyer.id))]
  return ids.flatMap((id) => {
    // With the newest first, the first match is the latest service and the rest only add to the
    // count: three sales give 2 + 1.
    const [last, ...earlier] = sales.filter(({ buyer }) => buyer.id === id)
    if (!last) return []
    return {
      user: last.buyer,
      is_bind: ownManager[id] === visit.user.user_id ? 1 : 0,
      service_count: earlier.length + 1,
      last_service_at: timeText(last.at),
    }
  })
}
