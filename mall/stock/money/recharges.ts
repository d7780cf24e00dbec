import { slice } from '../../engine'
import type { Mall } from '../../engine'
import { wallet } from './wallet'

export interface Recharge {
  id: number
  no: string
  userId: number
  cents: number
  paidAt: number
  /** What the mall's own account is to pay; the rest comes through a channel. */
  fromBalance: number
  /** What is done once the money is there. */
  paid: () => void
}

/** Recharges of the balance and bills of add-ons, which the same cashier pays as orders. */
export class Recharges {
  private readonly all: Recharge[] = []

  constructor(private readonly mall: Mall) {}

  /** An add-on's bill says what its payment brings about: `open(userId, 3200, () => (order.isPaid = true))`. */
  open(
    userId: number,
    cents: number,
    paid = () => this.mall.of(wallet).credit(userId, 'balance', cents, '余额充值', { kind: 'recharge' }),
  ) {
    const id = this.mall.nextId()
    const no = `R${this.mall.now()}${id}`
    const recharge: Recharge = { id, no, userId, cents, paid, paidAt: 0, fromBalance: 0 }
    this.all.push(recharge)
    return recharge
  }

  find(no: string | number) {
    return this.all.find((recharge) => recharge.no === no || recharge.id === Number(no))
  }

  settle(recharge: Recharge) {
    if (recharge.paidAt) return
    recharge.paidAt = this.mall.now()
    const { userId, fromBalance } = recharge
    if (fromBalance) this.mall.of(wallet).debit(userId, 'balance', fromBalance, '在线支付', { kind: 'order' })
    recharge.paid()
  }
}

export const recharges = slice((mall) => new Recharges(mall))
