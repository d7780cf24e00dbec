import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'

interface Payout {
  id: number
  /** Whose it is, by their role. */
  group: number
  /** In cents. */
  amount: number
  fee: number
  way: string
  time: number
  status: 0 | 1 | 2
  remark?: string
}

/** What the staff of the courses have had paid out, the newest first. */
class SellerPayouts {
  readonly all: Payout[]

  constructor(private readonly mall: Mall) {
    const past = (days: number) => mall.now() - days * dayMs
    this.all = [2, 3, 4, 5].flatMap((group): Payout[] => [
      {
        id: group * 10,
        group,
        amount: 50_000,
        fee: 500,
        way: '银行卡',
        time: past(9),
        status: 2,
        remark: '开户行与银行卡不符',
      },
      { id: group * 10 + 1, group, amount: 100_000, fee: 1000, way: '支付宝', time: past(30), status: 1 },
    ])
  }

  of(group: number) {
    return this.all.filter((payout) => payout.group === group)
  }

  /** What waits to be paid is no longer there to take. */
  waiting(group: number) {
    return this.of(group).reduce((sum, { status, amount }) => sum + (status === 0 ? amount : 0), 0)
  }

  ask(asked: Pick<Payout, 'group' | 'amount' | 'fee' | 'way'>, holding: number) {
    if (asked.amount > holding) refuse('可提现金额不足')
    this.all.unshift({ ...asked, id: this.mall.nextId(), time: this.mall.now(), status: 0 })
  }
}

export const sellerPayouts = slice((mall) => new SellerPayouts(mall))
