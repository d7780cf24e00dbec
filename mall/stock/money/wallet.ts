import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from '../people/people'
import { SeededRandom } from '../../engine/random'

export interface WalletEntry {
  id: number
  time: number
  /** In cents, or in whole points; below zero when it was taken. */
  amount: number
  /** What the account held afterwards. */
  after: number
  reason: string
  /** What ledgers filter by: 'recharge', 'order', 'transfer' ... */
  kind: string
  /** The order that it comes from. */
  orderNo?: string
}

interface Movement {
  kind?: string
  orderNo?: string
  /** For seeded history, oldest first; now when absent. */
  time?: number
}

/** What a point is worth when it pays or is turned into balance. */
export const centsPerPoint = 10
export const pointsFor = (cents: number) => Math.ceil(cents / centsPerPoint)

const accountNames: Record<string, string> = { balance: '余额', score: '积分', consumerCard: '消费卡余额' }

/** The accounts of all people: 'balance' and 'consumerCard' in cents, 'score' in points, and whatever an add-on keeps. */
export class Wallet {
  private readonly accounts = new Map<string, WalletEntry[]>()

  constructor(private readonly mall: Mall) {}

  /** Newest first. */
  entries(userId: number, account: string): readonly WalletEntry[] {
    return this.accounts.get(`${account}:${userId}`) ?? []
  }

  holds(userId: number, account: string) {
    return this.entries(userId, account)[0]?.after ?? 0
  }

  credit(userId: number, account: string, amount: number, reason: string, movement?: Movement) {
    this.book(userId, account, wholeAmount(amount), reason, movement)
  }

  /** Refuses what the account doesn't hold. */
  debit(userId: number, account: string, amount: number, reason: string, movement?: Movement) {
    if (this.holds(userId, account) < wholeAmount(amount))
      refuse(`${accountNames[account] ?? '账户余额'}不足`)
    this.book(userId, account, -amount, reason, movement)
  }

  transfer(fromId: number, toId: number, account: string, amount: number, reason = '会员转账') {
    this.debit(fromId, account, amount, reason, { kind: 'transfer' })
    this.credit(toId, account, amount, reason, { kind: 'transfer' })
  }

  private book(userId: number, account: string, amount: number, reason: string, movement: Movement = {}) {
    if (amount === 0) return
    const { kind = 'other', time = this.mall.now(), orderNo } = movement
    const after = this.holds(userId, account) + amount
    const entry = { id: this.mall.nextId(), time, amount, after, reason, kind, orderNo }
    this.accounts.set(`${account}:${userId}`, [entry, ...this.entries(userId, account)])
  }
}

function wholeAmount(amount: number) {
  return Number.isSafeInteger(amount) && amount >= 0 ? amount : refuse('金额不正确')
}

type Habit = [kind: string, reason: string, amounts: [number, ...number[]]]

/** What people do with an account again and again. */
const habits: Record<string, Habit[]> = {
  balance: [
    ['recharge', '余额充值', [20_000, 30_000, 50_000]],
    ['order', '购物消费', [-4_900, -8_900, -12_800]],
    ['order', '购物消费', [-3_980, -6_600, -15_900]],
    ['refund', '订单退款', [2_900, 3_980, 5_900]],
    ['order', '购物消费', [-1_990, -7_900, -9_900]],
    ['order', '购物消费', [-5_800, -8_800, -11_900]],
  ],
  score: [
    ['sign', '每日签到', [5, 10]],
    ['order', '购物赠送', [49, 89, 128]],
    ['comment', '评价奖励', [20]],
    ['sign', '每日签到', [5, 10, 15]],
    ['exchange', '积分兑换', [-50, -100]],
  ],
  consumerCard: [
    ['recharge', '消费卡充值', [20_000]],
    ['order', '实体店消费', [-15_120, -8_820]],
    ['order', '实体店消费', [-24_120, -11_520]],
  ],
}

/** What they have done last: one withdrawal was paid, one refused with the money back, one is under review. */
const latest: Record<string, Habit[]> = {
  balance: [
    ['withdrawal', '余额提现', [-20_000]],
    ['withdrawal', '余额提现', [-10_000]],
    ['withdrawal', '提现退回', [10_000]],
    ['withdrawal', '余额提现', [-5_000]],
  ],
}

const daysBetween = 6
const rounds = 4

/** Some months of entries, three pages of a ledger, that end with what the account holds today. */
function seedHistory(wallet: Wallet, userId: number, account: string, holds: number, now: number) {
  const random = new SeededRandom(userId)
  const past = [
    ...Array.from({ length: rounds }, () => habits[account] ?? []).flat(),
    ...(latest[account] ?? []),
  ]
  const entries = past.map(([kind, reason, amounts]) => ({ kind, reason, amount: random.pick(amounts) }))
  const opening = holds - entries.reduce((sum, { amount }) => sum + amount, 0)
  entries.unshift({ kind: 'other', reason: '上期结转', amount: opening })
  entries.forEach(({ kind, reason, amount }, index) => {
    const time = now - (entries.length - index) * daysBetween * dayMs + random.between(0, dayMs / 2)
    if (amount > 0) wallet.credit(userId, account, amount, reason, { kind, time })
    else wallet.debit(userId, account, -amount, reason, { kind, time })
  })
}

export const wallet = slice((mall) => {
  const seeded = new Wallet(mall)
  const { shopper, newcomer, promoter } = demoPeople
  seedHistory(seeded, shopper.user_id, 'balance', 168_800, mall.now())
  seedHistory(seeded, shopper.user_id, 'score', 3620, mall.now())
  seedHistory(seeded, shopper.user_id, 'consumerCard', 36_800, mall.now())
  seeded.credit(newcomer.user_id, 'balance', 20_000, '新人礼金', { kind: 'other' })
  seedHistory(seeded, promoter.user_id, 'balance', 52_000, mall.now())
  seedHistory(seeded, promoter.user_id, 'score', 980, mall.now())
  return seeded
})
