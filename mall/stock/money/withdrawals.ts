import { refuse, slice, type Mall } from '../../engine'
import { demoPeople } from '../people/people'
import { sideAccounts, sideWallet } from './sideAccounts'

export const WithdrawalState = { asked: 0, checked: 1, paid: 2, refused: 3 } as const
type WithdrawalState = (typeof WithdrawalState)[keyof typeof WithdrawalState]

/** The ways out of every account. */
export const payoutWays: Record<string, { name: string; icon: string }> = {
  wechat: { name: '微信', icon: 'wechat' },
  alipay: { name: '支付宝', icon: 'alipay' },
  bank: { name: '银行卡', icon: 'card' },
  joinpay: { name: '银行卡（汇聚代付）', icon: 'card' },
  huifupay_acct: { name: '汇付账号', icon: 'bank' },
  digital: { name: '数字账户', icon: 'balance' },
}

/** Taken off what is paid out. */
export const feePercent = 1
export const leastCents = 1000

export interface Withdrawal {
  id: number
  userId: number
  account: string
  /** In cents. */
  amount: number
  type: string
  name?: string
  time: number
  state: WithdrawalState
  /** Why it was refused. */
  remark?: string
}

type Asked = Pick<Withdrawal, 'userId' | 'account' | 'amount' | 'type' | 'name'>

const mallAccounts: Record<string, string> = { balance: '余额', score: '积分' }
export const accountName = (account: string) =>
  mallAccounts[account] ?? sideAccounts[account as keyof typeof sideAccounts]

/** What people have asked to be paid. It leaves the account at once, and comes back when it is refused. */
export class Withdrawals {
  private all: Withdrawal[] = []

  constructor(private readonly mall: Mall) {}

  /** Newest first. */
  of(userId: number, account: string) {
    return this.all.filter((one) => one.userId === userId && one.account === account)
  }

  own(userId: number, id: unknown) {
    return this.all.find((one) => one.userId === userId && one.id === Number(id)) ?? refuse('提现不存在')
  }

  /** Keeps one whose money has left the account. */
  keep(asked: Asked, further: Partial<Withdrawal> = {}) {
    const id = this.mall.nextId()
    const kept = { ...asked, id, time: this.mall.now(), state: WithdrawalState.asked, ...further }
    this.all.unshift(kept)
    return kept
  }

  ask(asked: Asked) {
    const { userId, account, amount } = asked
    const reason = `${accountName(account)}提现`
    this.mall.of(sideWallet).debit(userId, account, amount, reason, { kind: 'withdrawal' })
    return this.keep(asked)
  }

  refuse(withdrawal: Withdrawal, remark: string) {
    const { userId, account, amount } = withdrawal
    Object.assign(withdrawal, { state: WithdrawalState.refused, remark })
    this.mall.of(sideWallet).credit(userId, account, amount, '提现退回', { kind: 'withdrawal' })
  }
}

/** What has become of those that stand in the accounts from the start, oldest first; the latest wait to be looked at. */
const outcomes: Partial<Withdrawal>[] = [
  { type: 'wechat', state: WithdrawalState.paid },
  { type: 'bank', state: WithdrawalState.refused, remark: '开户行与银行卡不符，请重新填写' },
  { type: 'alipay', state: WithdrawalState.checked },
]

/** The accounts in which some stand, with the number of the first. */
const seeded = { balance: 1, income: 11, lorvane: 21, cloudStock: 31 }

export const withdrawals = slice((mall) => {
  const kept = new Withdrawals(mall)
  for (const { user_id: userId } of [demoPeople.shopper, demoPeople.promoter]) {
    for (const [account, firstId] of Object.entries(seeded)) {
      const taken = mall
        .of(sideWallet)
        .entries(userId, account)
        .filter(({ kind, amount }) => kind === 'withdrawal' && amount < 0)
        .reverse()
      taken.forEach(({ amount, time }, index) =>
        kept.keep(
          { userId, account, amount: -amount, type: 'bank' },
          { id: firstId + index, time, ...outcomes[index] },
        ),
      )
    }
  }
  return kept
})
