import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import { bills } from '../money/bills'
import { demoPeople } from '../people/people'

export function orderById<Order extends { id: number }>(orders: readonly Order[], id: number | string) {
  return orders.find((order) => order.id === Number(id)) ?? refuse('订单不存在')
}

interface Booking {
  id: number
  no: string
  userId: number
  /** In the add-on's own codes. */
  status: number
  createdAt: number
  /** 0: not yet. */
  paidAt: number
}

/** What was ordered, with what the book writes beside it. */
export type Booked<Ordered> = Ordered & Booking

interface OrderBookOptions<Ordered> {
  /** Orders of the past, newest first: the shopper's, with the ids 1, 2, 3 ..., unless they say otherwise. */
  seed: (mall: Mall) => (Ordered & Pick<Booking, 'status'> & Partial<Booking>)[]
  cents: (order: Booked<Ordered>) => number
  /** In milliseconds; half an hour when absent. Then an unpaid order is closed. */
  payWithin?: number
  /** The codes that the book sets; all others are the add-on's to set: `order.status = StayStatus.checkedIn`. */
  states: { unpaid: number; paid: number; closed: number }
  /** What else a payment brings about. */
  paid?: (order: Booked<Ordered>, mall: Mall) => void
  /** What else follows when an unpaid order is closed, by its buyer or by the clock: the stock is put back. */
  closed?: (order: Booked<Ordered>, mall: Mall) => void
}

class OrderBook<Ordered extends object> {
  private orders: Booked<Ordered>[]

  constructor(
    private readonly mall: Mall,
    private readonly options: OrderBookOptions<Ordered>,
  ) {
    const { unpaid, closed } = options.states
    this.orders = options.seed(mall).map((order, index) => {
      const id = order.id ?? index + 1
      // What is still to be paid was just ordered.
      const createdAt = mall.now() - (order.status === unpaid ? 0 : (index + 1) * 2.3 * dayMs)
      const paidAt = [unpaid, closed].includes(order.status) ? 0 : createdAt + minuteMs
      const userId = demoPeople.shopper.user_id
      return { ...this.booking(id, userId, createdAt), paidAt, ...order }
    })
  }

  private booking(id: number, userId: number, createdAt: number): Booking {
    const { unpaid: status } = this.options.states
    return { id, no: `QH${String(createdAt).slice(0, 10)}${id}`, userId, status, createdAt, paidAt: 0 }
  }

  /** Those of all people, the newest first. */
  get all(): readonly Booked<Ordered>[] {
    this.closeLapsed()
    return this.orders
  }

  /** Those of who calls, where a status is named only those in it. */
  list({ user }: Visit, status: number | string = '') {
    const own = this.all.filter(({ userId }) => userId === user.user_id)
    return status === '' ? own : own.filter((order) => order.status === Number(status))
  }

  own(id: number | string, visit: Visit) {
    return orderById(this.list(visit), id)
  }

  /** For whoever calls, or for somebody else: a doctor prescribes for their patient. */
  add(ordered: Ordered, { user, now }: { user: { user_id: number }; now: number }) {
    const order = { ...ordered, ...this.booking(this.mall.nextId(), user.user_id, now) }
    this.orders = [order, ...this.orders]
    return order
  }

  secondsToPay({ createdAt }: Booking) {
    const { payWithin = 30 * minuteMs } = this.options
    return Math.max(0, Math.floor((createdAt + payWithin - this.mall.now()) / 1000))
  }

  /** Answers the call that cancels an unpaid order. */
  cancel(id: number | string, visit: Visit) {
    this.close(this.unpaid(this.own(id, visit)))
    visit.msg = '订单已取消'
    return null
  }

  /** Answers the call for what the cashier takes the money for. What costs nothing is paid by that. */
  bill(id: number | string, visit: Visit) {
    const order = this.unpaid(this.own(id, visit))
    const bill = this.mall.of(bills).open(order.userId, this.options.cents(order), () => this.pay(order))
    if (!bill.cents) this.mall.of(bills).settle(bill)
    return { trade_no: bill.no, trade_id: bill.id }
  }

  private closeLapsed() {
    const { unpaid } = this.options.states
    for (const order of this.orders)
      if (order.status === unpaid && !this.secondsToPay(order)) this.close(order)
  }

  private unpaid(order: Booked<Ordered>) {
    this.closeLapsed()
    return order.status === this.options.states.unpaid ? order : refuse('订单已支付或已关闭')
  }

  private pay(order: Booked<Ordered>) {
    const { states, paid } = this.options
    Object.assign(this.unpaid(order), { status: states.paid, paidAt: this.mall.now() })
    paid?.(order, this.mall)
  }

  private close(order: Booked<Ordered>) {
    const { states, closed } = this.options
    order.status = states.closed
    closed?.(order, this.mall)
  }
}

/**
 * The orders of an add-on that sells something else than the mall's goods, as a part of the mall's state:
 * `const stays = orderBook<Stay>({ … })`, then `visit.of(stays).list(visit)`.
 */
export function orderBook<Ordered extends object>(options: OrderBookOptions<Ordered>) {
  return slice((mall) => new OrderBook(mall, options))
}
