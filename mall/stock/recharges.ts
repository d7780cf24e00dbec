/*
 * Keeps top-ups of the balance: `open` lists one as unpaid, `find` gets it back by its number or
 * id, and `settle` stamps it and credits the wallet.
 */
import { slice } from '../engine'
import type { Mall } from '../engine'
import { wallet } from './wallet'

export interface Recharge {
  id: number
  no: string
  userId: number
  cents: number
  paidAt: number
}

/** Recharges of the balance, which the same cashier pays as orders. */
export class Recharges {
  private readonly all: Recharge[] = []

  constructor(private readonly mall: Mall) {}

  open(userId: number, cents: number) {
    const id = this.mall.nextId()
    const recharge: Recharge = { id, no: `R${this.mall.now()}${id}`, userId, cents, paidAt: 0 }
    this.all.push(recharge)
    return recharge
  }

  find(no: string | number) {
    return this.all.find((recharge) => recharge.no === no || recharge.id === Number(no))
  }

  settle(recharge: Recharge) {
    // A second call finds `paidAt` set and leaves, so one recharge can't be credited twice.
    if (recharge.paidAt) return
    recharge.paidAt = this.mall.now()
    this.mall.of(wallet).credit(recharge.userId, 'balance', recharge.cents, '余额充值', { kind: 'recharge' })
  }
}

export const recharges = slice((mall) => new Recharges(mall))
