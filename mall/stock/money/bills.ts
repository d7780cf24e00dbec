import { refuse, slice, type Mall } from '../../engine'
import { wallet } from './wallet'

/** What a cashier takes money for; the app calls it a trade. */
export interface Bill {
  id: number
  no: string
  userId: number
  /** Points, for what is sold for them alone. */
  cents: number
  isInPoints?: boolean
  /** The mall's own orders that it pays. */
  orderIds: number[]
  paidAt: number
  /** What one of the mall's own accounts is to pay; the rest comes through a channel. */
  fromBalance: number
  /** That account, in the wallet. */
  account: string
  /** What is done once the money is there; it refuses what is no longer to be paid. */
  paid: () => void
}

/** All that is to be paid in the mall: its orders, recharges, and what add-ons sell. */
export class Bills {
  private readonly all: Bill[] = []

  constructor(private readonly mall: Mall) {}

  /** `open(userId, 3200, () => (ticket.isPaid = true))` */
  open(userId: number, cents: number, paid: Bill['paid'], orderIds: number[] = []) {
    const id = this.mall.nextId()
    const no = `T${this.mall.now()}${id}`
    const bill: Bill = {
      id,
      no,
      userId,
      cents,
      orderIds,
      paid,
      paidAt: 0,
      fromBalance: 0,
      account: 'balance',
    }
    this.all.push(bill)
    return bill
  }

  openInPoints(userId: number, points: number, paid: Bill['paid']) {
    return Object.assign(this.open(userId, points, paid), { isInPoints: true })
  }

  openRecharge(userId: number, cents: number) {
    return this.open(userId, cents, () =>
      this.mall.of(wallet).credit(userId, 'balance', cents, '余额充值', { kind: 'recharge' }),
    )
  }

  /** By its number or its id. */
  find(wanted: string | number) {
    return this.all.find(({ id, no }) => no === wanted || id === Number(wanted)) ?? refuse('支付单不存在')
  }

  /** The money is there: nothing is taken twice, and nothing for what can't be paid any more. */
  settle(bill: Bill) {
    if (bill.paidAt) return
    const { userId, fromBalance, account } = bill
    const accounts = this.mall.of(wallet)
    if (fromBalance > accounts.holds(userId, account)) refuse('余额不足')
    bill.paid()
    bill.paidAt = this.mall.now()
    accounts.debit(userId, account, fromBalance, '购物消费', { kind: 'order' })
  }
}

export const bills = slice((mall) => new Bills(mall))
