import type { Parcels } from '@/modules/orders/parcelApi'
import { SendStatus } from '@/routes/customAddons2/CloudStockThree/api'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { addresses, type OrderAddress } from '../people/addresses'
import type { StockLine } from './cloudStock'
import { catalogue } from '../goods/goods'
import { orderById } from './orderBook'
import { parcelsFor } from './parcels'
import { demoPeople } from '../people/people'
import { bills } from '../money/bills'
import { sumOf } from '../people/teamOrders'
import { wallet, type WalletEntry } from '../money/wallet'

/** What members can have in the cloud. */
export const keptGoods = [3, 24, 49, 1, 5, 14, 22, 8, 9, 41, 11, 12, 16, 31]

export const stockReasons = {
  gift: '商城赠送',
  pickUp: '提货',
  pickUpCancelled: '取消提货',
  exchangedOut: '置换转出',
  exchangedIn: '置换转入',
  exchangeCancelled: '取消置换',
}
type Reason = keyof typeof stockReasons

interface Move {
  reason: Reason
  orderNo?: string
  time?: number
}

interface PickUpWanted {
  userId: number
  lines: readonly StockLine[]
  address?: OrderAddress
  remark: string
}

export interface UserPickUp extends PickUpWanted {
  id: number
  no: string
  status: number
  /** In cents; the freight account has paid a part of it. */
  freight: number
  deducted: number
  createdAt: number
}

export interface Exchange {
  id: number
  no: string
  userId: number
  given: StockLine
  received: readonly StockLine[]
  cents: number
  state: 'unpaid' | 'done' | 'cancelled'
  createdAt: number
}

const freightAccount = 'cloudFreight'
/** Each goods is an account of its own, counted in pieces. */
const accountOf = (goodsId: number) => `cloudGoods${goodsId}`

/** In cents: for each box of ten pieces, and the most of it that the freight account pays. */
const freight = { box: 800, deduction: 300 }

const newestFirst = (one: WalletEntry, other: WalletEntry) => other.time - one.time || other.id - one.id

/** Goods that are their owners' already, and lie in the mall's warehouse until they are sent or exchanged. */
export class UserStock {
  /** The newest first. */
  readonly pickUps: UserPickUp[] = []
  readonly exchanges: Exchange[] = []
  readonly carts = new Map<number, readonly StockLine[]>()

  constructor(private readonly mall: Mall) {}

  count(userId: number, goodsId: number) {
    return this.mall.of(wallet).holds(userId, accountOf(goodsId))
  }

  held(userId: number): StockLine[] {
    return keptGoods
      .map((goodsId) => ({ goodsId, count: this.count(userId, goodsId) }))
      .filter(({ count }) => count)
  }

  changes(userId: number) {
    const ofGoods = (goodsId: number) =>
      this.mall
        .of(wallet)
        .entries(userId, accountOf(goodsId))
        .map((entry) => ({ ...entry, goodsId }))
    return keptGoods.flatMap(ofGoods).sort(newestFirst)
  }

  fee(userId: number) {
    return this.mall.of(wallet).holds(userId, freightAccount)
  }
  feeChanges(userId: number) {
    return [...this.mall.of(wallet).entries(userId, freightAccount)].sort(newestFirst)
  }

  add(userId: number, lines: readonly StockLine[], { reason, ...movement }: Move) {
    for (const { goodsId, count } of lines) {
      this.mall
        .of(wallet)
        .credit(userId, accountOf(goodsId), count, stockReasons[reason], { kind: reason, ...movement })
    }
  }

  /** All of it or, with a refusal, nothing. */
  take(userId: number, lines: readonly StockLine[], { reason, ...movement }: Move) {
    if (!lines.length) refuse('请先选择商品')
    for (const { goodsId, count } of lines) {
      if (!(Number.isInteger(count) && count > 0)) refuse('请填写正确的数量')
      if (count > this.count(userId, goodsId)) refuse(`${this.mall.of(catalogue).find(goodsId).name}库存不足`)
    }
    for (const { goodsId, count } of lines) {
      this.mall
        .of(wallet)
        .debit(userId, accountOf(goodsId), count, stockReasons[reason], { kind: reason, ...movement })
    }
  }

  quote(userId: number, lines: readonly StockLine[]) {
    const total = Math.ceil(sumOf(lines, ({ count }) => count) / 10) * freight.box
    return { freight: total, deducted: Math.min(total, freight.deduction, this.fee(userId)) }
  }

  send(wanted: PickUpWanted, { time = this.mall.now(), id = this.mall.nextId() } = {}) {
    const { userId, lines } = wanted
    const no = `CST${id}`
    this.take(userId, lines, { reason: 'pickUp', orderNo: no, time })
    const price = this.quote(userId, lines)
    const movement = { kind: 'pickUp', orderNo: no, time }
    this.mall.of(wallet).debit(userId, freightAccount, price.deducted, '提货运费抵扣', movement)
    const order: UserPickUp = { ...wanted, ...price, id, no, status: SendStatus.unpaid, createdAt: time }
    this.pickUps.unshift(order)
    return order
  }

  ownPickUp(userId: number, id: number | string) {
    return orderById(
      this.pickUps.filter((order) => order.userId === userId),
      id,
    )
  }

  bill(order: UserPickUp) {
    return this.mall.of(bills).open(order.userId, order.freight - order.deducted, () => {
      if (order.status !== SendStatus.unpaid) refuse('该提货单无需支付')
      order.status = SendStatus.toShip
    })
  }

  cancel(order: UserPickUp) {
    const { userId, no: orderNo } = order
    if (order.status !== SendStatus.unpaid && order.status !== SendStatus.toShip) refuse('该提货单不能取消')
    const accounts = this.mall.of(wallet)
    if (order.status === SendStatus.toShip) {
      accounts.credit(userId, 'balance', order.freight - order.deducted, '提货运费退回', {
        kind: 'refund',
        orderNo,
      })
    }
    accounts.credit(userId, freightAccount, order.deducted, '提货运费退回', { kind: 'refund', orderNo })
    this.add(userId, order.lines, { reason: 'pickUpCancelled', orderNo })
    order.status = SendStatus.cancelled
  }

  exchange(userId: number, given: StockLine, received: readonly StockLine[], cents: number) {
    const id = this.mall.nextId()
    const no = `CSTH${id}`
    this.take(userId, [given], { reason: 'exchangedOut', orderNo: no })
    const order: Exchange = {
      id,
      no,
      userId,
      given,
      received,
      cents,
      state: 'unpaid',
      createdAt: this.mall.now(),
    }
    this.exchanges.unshift(order)
    const bill = this.mall.of(bills).open(userId, cents, () => {
      if (order.state !== 'unpaid') refuse('该置换订单无需支付')
      order.state = 'done'
      this.add(userId, received, { reason: 'exchangedIn', orderNo: no })
    })
    return { order, bill }
  }

  cancelExchange(order: Exchange) {
    if (order.state !== 'unpaid') refuse('该置换订单不能取消')
    order.state = 'cancelled'
    this.add(order.userId, [order.given], { reason: 'exchangeCancelled', orderNo: order.no })
  }
}

export const userStock = slice((mall) => {
  const stock = new UserStock(mall)
  const userId = demoPeople.shopper.user_id
  const daysAgo = (days: number) => mall.now() - days * dayMs
  const gifts = keptGoods.slice(0, 12).map((goodsId, index) => ({ goodsId, count: 30 - index * 2 }))
  stock.add(userId, gifts, { reason: 'gift', time: daysAgo(60) })
  for (const [days, amount] of [
    [60, 3000],
    [30, 2000],
  ] as const) {
    const movement = { kind: 'gift', time: daysAgo(days) }
    mall.of(wallet).credit(userId, freightAccount, amount, '商城赠送', movement)
  }
  const [address] = mall.of(addresses).of(userId)
  // One in each state, the newest on top.
  const states = [
    SendStatus.cancelled,
    SendStatus.completed,
    SendStatus.partlyShipped,
    SendStatus.shipped,
    SendStatus.toShip,
    SendStatus.unpaid,
  ]
  states.forEach((status, index) => {
    const lines = keptGoods.slice(index, index + 2).map((goodsId) => ({ goodsId, count: index + 1 }))
    const remark = index % 2 ? '请装在一个箱子里' : ''
    const order = stock.send(
      { userId, lines, address, remark },
      { id: 60 + index, time: daysAgo(20 - index * 3) },
    )
    if (status === SendStatus.cancelled) stock.cancel(order)
    order.status = status
  })
  stock.carts.set(
    userId,
    keptGoods.slice(0, 2).map((goodsId) => ({ goodsId, count: 2 })),
  )
  const [given = 3, received = 1] = keptGoods
  const { bill } = stock.exchange(
    userId,
    { goodsId: given, count: 2 },
    [{ goodsId: received, count: 2 }],
    1250,
  )
  mall.of(bills).settle(bill)
  return stock
})

/** Where a pick-up is; of one that is sent in parts the first goods has left. */
export function pickUpParcels(id: number, visit: Visit): Parcels {
  const { lines, status, createdAt } = visit.of(userStock).ownPickUp(visit.user.user_id, id)
  const goods = lines.map(({ goodsId, count }) => {
    const { name, gallery } = visit.of(catalogue).find(goodsId)
    return { goods: { goods_name: name, cover_pic: gallery[0] }, num: count }
  })
  const isSent = ([SendStatus.shipped, SendStatus.completed] as number[]).includes(status)
  const left = isSent ? goods : goods.slice(0, status === SendStatus.partlyShipped ? 1 : 0)
  const pictures = left.map((line) => line.goods.cover_pic)
  const shipment = { id, pictures, shippedAt: createdAt + dayMs, isReceived: status === SendStatus.completed }
  return { list: parcelsFor(shipment, visit.mall), goods_list: goods }
}
