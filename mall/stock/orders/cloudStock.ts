import { PickUpStatus } from '@/utils/api/records/cloudStock'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs } from '../../engine/format'
import { addresses, type OrderAddress } from '../people/addresses'
import { catalogue } from '../goods/goods'
import { demoPeople, people } from '../people/people'
import { stockAgents } from '../people/stockAgents'
import { perCent, sumOf, teamOrders } from '../people/teamOrders'
import { orderById } from './orderBook'

export interface StockLine {
  goodsId: number
  count: number
}

export interface PickUp {
  id: number
  userId: number
  lines: readonly StockLine[]
  address?: OrderAddress
  remark: string
  status: number
  /** The freight, in cents. */
  cents: number
  createdAt: number
}

/** Why stock has come or gone, and where from or to when it isn't a member. */
export const stockMoves = {
  replenished: { name: '补货', place: '平台' },
  package: { name: '差价礼包', place: '平台' },
  received: { name: '上级配货', place: '' },
  given: { name: '云仓配货', place: '' },
  sold: { name: '会员买货', place: '' },
  sent: { name: '提货到线下', place: '收货地址' },
  returned: { name: '取消提货', place: '提货单' },
}
type StockMove = keyof typeof stockMoves

/** What has come to somebody's stock or, below zero, left it. */
export interface StockChange extends StockLine {
  userId: number
  move: StockMove
  memberId?: number
  at: number
}

export interface Replenishment {
  id: number
  userId: number
  lines: readonly (StockLine & { cents: number })[]
  total: number
  /** What the random reduction has taken off. */
  reduction: number
  createdAt: number
  paidAt: number
}

type Shelf = Map<number, number>

/** What agents keep in the mall's warehouse, the carts that they fill from it, and what was bought for it and sent out. */
export class CloudStock {
  private readonly shelves = new Map<string, Shelf>()
  readonly replenishments: Replenishment[] = []
  readonly pickUps: PickUp[] = []
  /** The newest first. */
  readonly changes: StockChange[] = []

  constructor(private readonly mall: Mall) {}

  /** Somebody's goods by their id: in the warehouse, or in one of the two carts. */
  shelf(userId: number, kind: 'stock' | 'fill' | 'pickUp' = 'stock'): Shelf {
    const key = `${userId} ${kind}`
    const shelf = this.shelves.get(key) ?? new Map<number, number>()
    this.shelves.set(key, shelf)
    return shelf
  }

  linesOf(userId: number, cart: 'fill' | 'pickUp'): StockLine[] {
    return [...this.shelf(userId, cart)].map(([goodsId, count]) => ({ goodsId, count }))
  }

  total(userId: number) {
    return sumOf([...this.shelf(userId).values()], (count) => count)
  }

  add(
    userId: number,
    { goodsId, count }: StockLine,
    move: StockMove,
    { memberId, at = this.mall.now() }: Partial<StockChange> = {},
  ) {
    if (!count) return
    this.mall.of(stockAgents).admit(this.mall.of(people).byId(userId), { supplierId: memberId, since: at })
    const shelf = this.shelf(userId)
    shelf.set(goodsId, (shelf.get(goodsId) ?? 0) + count)
    this.changes.unshift({ userId, goodsId, count, move, memberId, at })
  }

  give(userId: number, memberId: number, line: StockLine) {
    this.take(userId, [line], 'given', memberId)
    this.add(memberId, line, 'received', { memberId: userId })
  }

  /** All of it or, with a refusal, nothing. */
  private take(userId: number, lines: readonly StockLine[], move: StockMove, memberId?: number) {
    if (!lines.length) refuse('请先选择商品')
    const shelf = this.shelf(userId)
    for (const { goodsId, count } of lines) {
      const isWhole = Number.isInteger(count) && count > 0
      if (!isWhole) refuse('请填写正确的数量')
      if (count > (shelf.get(goodsId) ?? 0)) refuse(`${this.mall.of(catalogue).find(goodsId).name}库存不足`)
    }
    for (const { goodsId, count } of lines) this.add(userId, { goodsId, count: -count }, move, { memberId })
  }

  send(order: Omit<PickUp, 'id' | 'createdAt' | 'status'>) {
    this.take(order.userId, order.lines, 'sent')
    const status = order.cents ? PickUpStatus.unpaid : PickUpStatus.toShip
    const sent: PickUp = { ...order, status, id: this.mall.nextId(), createdAt: this.mall.now() }
    this.pickUps.unshift(sent)
    return sent
  }

  ownPickUp(userId: number, id: number | string) {
    return orderById(
      this.pickUps.filter((order) => order.userId === userId),
      id,
    )
  }

  cancel(order: PickUp) {
    if (order.status !== PickUpStatus.unpaid) refuse('该提货单不能取消')
    order.status = PickUpStatus.cancelled
    for (const line of order.lines) this.add(order.userId, line, 'returned')
  }
}

/** Goods that agents buy again and again, and those that come with a higher level. */
export const cloudGoods = {
  repurchase: [3, 24, 49, 1, 5, 14, 22, 8, 9, 41, 11, 12, 16],
  upgradeGift: [31, 33, 36],
} as const

/** What has passed between agents, and to who bought from the shopper. */
function seedTrade(stock: CloudStock, mall: Mall) {
  const { shopper, promoter } = demoPeople
  const [tea, ...further] = cloudGoods.repurchase
  // The newest agent has nothing yet.
  const [, ...supplied] = mall.of(stockAgents).below(shopper.user_id)
  const gifts = [
    ...supplied.map(({ user_id }, index) => ({
      from: shopper.user_id,
      to: user_id,
      line: { goodsId: further[index] ?? tea, count: 10 + index * 2 },
      days: 20 + index * 7,
    })),
    { from: promoter.user_id, to: shopper.user_id, line: { goodsId: tea, count: 10 }, days: 70 },
  ]
  for (const { from, to, line, days } of gifts) {
    const at = mall.now() - days * dayMs
    stock.add(from, { ...line, count: -line.count }, 'given', { memberId: to, at })
    stock.add(to, line, 'received', { memberId: from, at })
  }
  for (const [index, { buyer, at }] of mall.of(teamOrders).slice(0, 4).entries()) {
    const line = { goodsId: further[index] ?? tea, count: -1 }
    stock.add(shopper.user_id, line, 'sold', { memberId: buyer.id, at })
  }
}

export const cloudStock = slice((mall) => {
  const stock = new CloudStock(mall)
  const { shopper, promoter } = demoPeople
  // One goods item, and what lay in the cart.
  for (const [id, goodsIds] of [
    [1, [3]],
    [2, [3, 24]],
  ] as const) {
    const lines = goodsIds.map((goodsId) => {
      const cents = perCent(mall.of(catalogue).find(goodsId).price, 55) * 20
      return { goodsId, count: 20, cents }
    })
    const createdAt = mall.now() - id * 9 * dayMs
    const total = sumOf(lines, ({ cents }) => cents)
    const userId = shopper.user_id
    stock.replenishments.push({ id, userId, lines, total, reduction: 380, createdAt, paidAt: createdAt })
  }
  const [address] = mall.of(addresses).of(shopper.user_id)
  // One in each state, the newest on top.
  const states = [
    PickUpStatus.refused,
    PickUpStatus.cancelled,
    PickUpStatus.completed,
    PickUpStatus.shipped,
    PickUpStatus.toShip,
    PickUpStatus.unpaid,
  ]
  states.forEach((status, index) => {
    stock.pickUps.unshift({
      id: 60 + index,
      userId: shopper.user_id,
      lines: cloudGoods.repurchase.slice(index, index + 2).map((goodsId) => ({ goodsId, count: index + 1 })),
      address,
      remark: index % 2 ? '请装在一个箱子里' : '',
      status,
      cents: 800,
      createdAt: mall.now() - (states.length - index) * 3 * dayMs,
    })
  })
  for (const { userId, lines, status, createdAt: at } of stock.pickUps) {
    if (status === PickUpStatus.refused || status === PickUpStatus.cancelled) continue
    for (const { goodsId, count } of lines) stock.add(userId, { goodsId, count: -count }, 'sent', { at })
  }
  seedTrade(stock, mall)
  // All of that was bought once, with what is still there.
  for (const { user_id } of [shopper, promoter]) {
    cloudGoods.repurchase.slice(0, 9).forEach((goodsId, index) => {
      const count = 60 - index * 6 - (stock.shelf(user_id).get(goodsId) ?? 0)
      stock.add(user_id, { goodsId, count }, 'replenished', { at: mall.now() - 90 * dayMs })
    })
  }
  stock.changes.sort((one, other) => other.at - one.at)
  return stock
})
