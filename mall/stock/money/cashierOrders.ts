import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { coupons } from './coupons'
import { demoPeople } from '../people/people'
import { bills } from './bills'
import { orderById } from '../orders/orderBook'
import { staffedStore, storeById } from '../shops/stores'
import { wallet } from './wallet'

/** What an amount comes to, in cents. */
export interface CashierPrice {
  /** As it was typed in. */
  asked: number
  cardOff: number
  couponOff: number
  scoreUsed: number
  /** To be paid. */
  due: number
}

/** An amount that somebody pays in a store without ordering goods. */
export interface CashierOrder {
  id: number
  no: string
  /** 0: a merchant is paid. */
  storeId: number
  userId: number
  price: CashierPrice
  userCouponIds: readonly number[]
  createdAt: number
  paidAt: number
  closedAt: number
}

const undiscounted = (cents: number): CashierPrice => ({
  asked: cents,
  cardOff: 0,
  couponOff: 0,
  scoreUsed: 0,
  due: cents,
})

/** One for each whole yuan that is paid. */
export const pointsFor = ({ due }: CashierPrice) => Math.floor(due / 100)

/** What the quick-pay cashiers of the stores have been asked to take; the mall's cashier is paid the bill. */
export class CashierOrders {
  private readonly all: CashierOrder[] = []

  constructor(private readonly mall: Mall) {}

  open(storeId: number, userId: number, price: CashierPrice, userCouponIds: readonly number[] = []) {
    const bill = this.mall.of(bills).open(userId, price.due, () => this.settle(order))
    const { id, no } = bill
    const order: CashierOrder = {
      id,
      no,
      storeId,
      userId,
      price,
      userCouponIds,
      createdAt: this.mall.now(),
      paidAt: 0,
      closedAt: 0,
    }
    this.all.unshift(order)
    this.mall.of(coupons).setUsed(userCouponIds, true)
    return { order, bill }
  }

  private settle(order: CashierOrder) {
    if (order.closedAt) refuse('支付单已关闭')
    const { userId, price, storeId } = order
    if (price.scoreUsed)
      this.mall.of(wallet).debit(userId, 'score', price.scoreUsed, '积分抵扣', { kind: 'order' })
    this.mall.of(wallet).credit(userId, 'score', pointsFor(price), '到店买单赠送', { kind: 'order' })
    order.paidAt = this.mall.now()
    if (storeId) storeById(this.mall, storeId).unsettled += price.due
  }

  ofStore(storeId: number) {
    return this.all.filter((order) => order.storeId === storeId)
  }

  /** Nothing for the trade of an order. */
  known(id: number | string) {
    return this.all.find((order) => order.id === Number(id))
  }

  find(id: number | string) {
    return orderById(this.all, id)
  }

  close(order: CashierOrder) {
    if (order.paidAt) refuse('订单已支付，不能取消')
    if (order.closedAt) return
    order.closedAt = this.mall.now()
    this.mall.of(coupons).setUsed(order.userCouponIds, false)
  }

  /** Some of the last days, in each state. */
  seed(storeId: number) {
    const { shopper, promoter } = demoPeople
    const past = [12800, 4650, 30000, 990, 8800, 25600, 1500]
    for (const [index, cents] of past.entries()) {
      const { user_id } = index % 2 ? shopper : promoter
      const { order } = this.open(storeId, user_id, undiscounted(cents))
      order.createdAt -= (past.length - index) * dayMs * 0.4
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
