import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { kindOrders } from '../orders/kindOrders'
import type { Order } from '../orders/orders'
import { sumOf } from '../people/teamOrders'
import { centsPerPoint, wallet } from '../money/wallet'

export const rankingKind = 'PublicRanking'
const firstOrder = 831
const pastOrders = kindOrders(rankingKind, firstOrder, [3, 38, 40, 31])

const categoryIds = [1, 6, 5]
const queueDays = 5
const rewardDays = 15
/** Of what an order cost, in per cent: what its place earns, and what it can be exchanged for meanwhile. */
const earns = 30
const isWorth = 50
const feePercent = 5

interface Exchange {
  id: number
  userId: number
  account: string
  /** In cents. */
  used: number
  fee: number
  /** In cents, or in whole points. */
  gained: number
  at: number
}

/** Accounts that take equity value, with how much of it one of theirs costs. */
export const equityAccounts = [
  { type: 'balance', name: '余额', ratio: 1 },
  { type: 'score', name: '积分', ratio: centsPerPoint / 100 },
]

/** Each paid order of the activity's goods waits in a queue, and then earns its buyer a reward each day. */
class RankingQueue {
  private readonly exchanges: Exchange[] = []

  constructor(private readonly mall: Mall) {
    // Before anybody buys now.
    mall.of(pastOrders)
  }

  categories() {
    return this.mall.of(catalogue).categories.filter(({ id }) => categoryIds.includes(id))
  }

  goods(keyword: string, categoryId: number) {
    const wanted = categoryId ? [categoryId] : categoryIds
    return wanted.flatMap((id) => this.mall.of(catalogue).search({ keyword, categoryId: id }))
  }

  placesOf(userId: number) {
    const paid = this.mall
      .of(pastOrders)
      .ofUser(userId)
      .filter(({ paidAt }) => paidAt)
    return paid.map((order) => this.placeOf(order)).sort((a, b) => b.order.paidAt - a.order.paidAt)
  }

  private placeOf(order: Order) {
    const days = (this.mall.now() - order.paidAt) / dayMs
    // Staff move each second one forward, once a day.
    const moved = order.id % 2 === 0 && days >= 1 ? 3 : 0
    const queued = Math.min(100, Math.round(((days + moved / 2) / queueDays) * 100))
    const rewardedDays = Math.min(rewardDays, Math.floor(Math.max(0, days - queueDays)))
    const share = rewardedDays / rewardDays
    const part = (percent: number) => Math.round((order.price.total * percent) / 100)
    return {
      order,
      moved,
      queued,
      stage: days < queueDays ? 'queueing' : share < 1 ? 'issuing' : 'complete',
      rewardedDays,
      rewarded: Math.round(part(earns) * share),
      dailyReward: Math.round(part(earns) / rewardDays),
      rewardProgress: Math.round(share * 100),
      equity: Math.round(part(isWorth) * (1 - share)),
    } as const
  }

  exchangesOf(userId: number) {
    return this.exchanges.filter((exchange) => exchange.userId === userId)
  }

  equityOf(userId: number) {
    return (
      sumOf(this.placesOf(userId), ({ equity }) => equity) -
      sumOf(this.exchangesOf(userId), ({ used }) => used)
    )
  }

  readonly feePercent = feePercent

  exchange(userId: number, account: string, used: number) {
    const { ratio, name } =
      equityAccounts.find(({ type }) => type === account) ?? refuse('请选择兑换到账类型')
    if (!(used > 0)) refuse('请输入使用权益值兑换数量')
    if (used > this.equityOf(userId)) refuse('权益值不足')
    const fee = Math.floor((used * feePercent) / 100)
    const gained = Math.floor((used - fee) / (account === 'score' ? ratio * 100 : ratio))
    this.mall.of(wallet).credit(userId, account, gained, `权益值兑换${name}`)
    const made = { id: this.mall.nextId(), userId, account, used, fee, gained, at: this.mall.now() }
    this.exchanges.unshift(made)
  }
}

export const rankingQueue = slice((mall) => new RankingQueue(mall))
