/*
 * Keeps the amounts that people pay in stores, each tied to a bill of the recharges slice. Opening
 * creates both under the same id and number, and the bill's callback later marks the order paid
 * and adds its cents to what the store has unsettled.
 */
import { refuse, slice } from '../engine'
import type { Mall } from '../engine'
import { dayMs } from '../engine/format'
import { demoPeople } from './people'
import { recharges } from './recharges'
import { staffedStore, stores } from './stores'

/** An amount that somebody pays in a store without ordering goods. */
export interface CashierOrder {
  id: number
  no: string
  storeId: number
  userId: number
  /** In cents. */
  cents: number
  createdAt: number
  paidAt: number
  closedAt: number
}

/** What the quick-pay cashiers of the stores have been asked to take; the mall's cashier is paid the bill. */
export class CashierOrders {
  private readonly all: CashierOrder[] = []

  constructor(private readonly mall: Mall) {}

  open(storeId: number, userId: number, cents: number) {
    // The callback names an order that is declared only below, so it must not run before this
    // method has reached that declaration.
    const bill = this.mall.of(recharges).open(userId, cents, () => this.settle(order))
    const { id, no } = bill
    const order: CashierOrder = {
      id,
      no,
      storeId,
      userId,
      cents,
      createdAt: this.mall.now(),
      paidAt: 0,
      closedAt: 0,
    }
    this.all.unshift(order)
    return { order, bill }
  }

  private settle(order: CashierOrder) {
    const store = this.mall.of(stores).find(({ id }) => id === order.storeId)
    order.paidAt = this.mall.now()
    if (store) store.unsettled += order.cents
  }

  ofStore(storeId: number) {
    return this.all.filter((order) => order.storeId === storeId)
  }

  find(id: number | string) {
    return this.all.find((order) => order.id === Number(id)) ?? refuse('订单不存在')
  }

  close(order: CashierOrder) {
    if (order.paidAt) refuse('订单已支付，不能取消')
    // Closing again keeps the first time.
    order.closedAt ||= this.mall.now()
  }

  /** Some of the last days, in each state. */
  seed(storeId: number) {
    const { shopper, promoter } = demoPeople
    const past = [12800, 4650, 30000, 990, 8800, 25600, 1500]
    for (const [index, cents] of past.entries()) {
      const { user_id } = index % 2 ? shopper : promoter
      const { order } = this.open(storeId, user_id, cents)
      // Moves the orders back in steps of 0.4 days, from 2.8 days ago for the first to 0.4 for the
      // last.
      order.createdAt -= (past.length - index) * dayMs * 0.4
      // Of three in a row, one is paid, one closed and one left open. The time is set directly,
      // without settling, so seeded payments do not raise the store's unsettled amount.
      if (index % 3 === 0) order.paidAt = order.createdAt + 20_000
      else if (index % 3 === 1) order.closedAt = order.createdAt + 60_000
    }
  }
}

export const cashierOrders = slice((mall) => {
  const orders = new CashierOrders(mall)
  orders.seed(staffedStore)
  return orders
})
