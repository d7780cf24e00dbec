import { OrderStatus, ShippingType } from '@/utils/api/records/order'
import type { OrderData } from '@/utils/api/records/checkout'
import { addresses, type OrderAddress } from '../people/addresses'
import { carts, deliveryCarts, localCarts, purchaserCarts, storeCarts, venueCarts } from './cart'
import { bills } from '../money/bills'
import { coupons } from '../money/coupons'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, minuteMs } from '../../engine/format'
import { checkFlashSale } from '../campaigns/flashSales'
import { catalogue } from '../goods/goods'
import { firstClinicDrug } from '../goods/clinicDrugs'
import { salePrice } from '../goods/goodsReplies'
import { merchantOf } from '../shops/merchants'
import { shoppingCards } from '../money/shoppingCards'
import { orderById } from './orderBook'
import { byShop, type CartLine, type Price } from './orderParts'
import { demoPeople, people, type Person } from '../people/people'
import { countForInviter } from '../people/teamOrders'
import { staffedStore } from '../shops/stores'
import { papers } from '../outpatient/papers'
import { outpatients } from '../outpatient/patients'
import { centsPerPoint, pointsFor, wallet } from '../money/wallet'

const freeShippingFrom = 9900
const shippingCents = 800

export interface Order {
  id: number
  no: string
  userId: number
  price: Price
  address?: OrderAddress
  /** It goes elsewhere than was first said; that can be changed once. */
  isMoved?: boolean
  /** Its buyer collects it: a clerk writes its code off. */
  isPickup?: boolean
  remark: string
  marketingType: string
  marketingId: number
  /** An example of an add-on's own lists, made when they are first looked at: it stands in no other. */
  isExample?: true
  /** Somebody serves: it stands in the list of such orders alone. */
  isService?: true
  /** The client build in which it was made. */
  build?: 'dravik' | 'pelindor'
  /** What its buyer shows for it, where that isn't made of its number. */
  code?: string
  /** A neighbour keeps it for its buyer, and hands it out for its code. */
  isAtNeighbour?: boolean
  /** Its store brings it. */
  isBrought?: boolean
  /** 0 for both: the mall itself sells. */
  storeId: number
  mchId: number
  /** The course at whose venue it was bought. */
  meetingplaceId?: number
  userCouponIds: number[]
  createdAt: number
  /** When not half an hour after it was made. */
  payBefore?: number
  paidAt: number
  /** Of a paid order, in cents: what its buyer still owes. */
  credit?: number
  /** Gives its buyer what comes with it, once it is paid. */
  comesWith?: () => void
  /** By the staff of its store, and how. */
  sentAt?: number
  waybill?: { carrier: string; number: string }
  /** Where it goes in several parcels: how many of each line are in which. */
  shipments?: { at: number; waybill: NonNullable<Order['waybill']>; counts: readonly number[] }[]
  receivedAt: number
  commentedAt?: number
  cancelledAt: number
}

const storesOf = ({ store_id }: Pick<OrderData, 'store_id'>) =>
  [store_id ?? []].flat().map(Number).filter(Boolean)

/** 0: the mall itself sells. */
export const storeOf = (order: Pick<OrderData, 'store_id'>) => storesOf(order)[0] ?? 0

const isCollected = ({ shipping_type }: OrderData) => shipping_type === ShippingType.pickup
const isBrought = ({ shipping_type }: OrderData) => shipping_type === ShippingType.local

const payWithinMs = 30 * minuteMs
const shipsAfterMs = 2 * minuteMs
const lapsesAt = ({ createdAt, payBefore = createdAt + payWithinMs }: Order) => payBefore

/** Members ship these themselves. */
const shippedByMembers = ['MiniMall', 'SuperOrder']

type Moment = (order: Order, mall: Mall) => number
const groupsFullAt = new Map<string, Moment>()
/** Orders of this kind leave once their group is full: says since when it is, or 0. */
export const sendWithGroup = (kind: string, fullAt: Moment) => groupsFullAt.set(kind, fullAt)

/** The points shop takes no money, not even for the way. */
function paidInPoints(price: Pick<Price, 'lines' | 'goods' | 'couponOff'>, left: number): Price {
  return { ...price, shipping: 0, scoreUsed: pointsFor(left), scoreOff: left, total: 0 }
}

/** Orders from their price to the parcel. */
export class Orders {
  readonly all: Order[] = []

  constructor(private readonly mall: Mall) {}

  /** What an outpatient clinic has prescribed, which can be ordered once. */
  private prescribedLines(person: Person, prescriptionId: unknown): CartLine[] {
    const book = this.mall.of(papers)
    const found = book.prescription(prescriptionId)
    this.mall.of(outpatients).own(person.user_id, found.patientId)
    const orderId = book.orderOf(found)
    const isOrdered = orderId && this.statusOf(this.find(orderId)) !== OrderStatus.closed
    if (isOrdered || found.isVoid) refuse(isOrdered ? '该处方已下单' : '该处方已失效')
    return found.drugs.map(([place, count]) => {
      const goodsId = firstClinicDrug + place
      return { goodsId, attrId: this.mall.of(catalogue).sku(goodsId).id, count }
    })
  }

  private linesOf(person: Person, order: OrderData, type: string): CartLine[] {
    const prescribed = order.extra_info?.zentaro_rp_order_rp_id
    if (prescribed) return this.prescribedLines(person, prescribed)
    if (type !== 'cart') {
      const shop = this.mall.of(catalogue)
      const goodsId = order.goods_id ?? shop.ofSku(order.attr_id).id
      const sku = shop.sku(goodsId, order.attr_id)
      const storeId = storeOf(order) || undefined
      return [{ goodsId, attrId: sku.id, count: order.num || 1, storeId }]
    }
    const stores = storesOf(order)
    const wanted = (order.attr_ids ?? []).map((id, index) => ({
      attrId: id,
      storeId: stores[index] ?? stores[0],
    }))
    return this.cartFor(order)
      .of(person.user_id)
      .filter((line) =>
        wanted.some(({ attrId, storeId }) => line.attrId === attrId && line.storeId === storeId),
      )
  }

  private cartFor(order: OrderData) {
    if (order.marketing_type === 'Purchase') return this.mall.of(purchaserCarts)
    if (order.marketing_type === 'FullGiftActivity') return this.mall.of(deliveryCarts)
    if (order.marketing_type === 'Pelindor') return this.mall.of(localCarts)
    if (order.meetingplace_id) return this.mall.of(venueCarts).at(Number(order.meetingplace_id))
    return this.mall.of(storeOf(order) ? storeCarts : carts)
  }

  /** What an order costs with what has been chosen for it; refuses what can't be bought. */
  price(person: Person, order: OrderData, type: string): Price {
    const shop = this.mall.of(catalogue)
    const lines = this.linesOf(person, order, type).map((line) => {
      const goods = shop.find(line.goodsId)
      const sku = shop.sku(line.goodsId, line.attrId)
      if (goods.state === 'off sale') refuse(`${goods.name}已下架`)
      if (order.marketing_type === 'Seckill') checkFlashSale(goods, order.activity_id, this.mall.now())
      if (line.count > sku.stock) refuse(`${goods.name}库存不足`)
      return {
        ...line,
        name: goods.name,
        picture: sku.picture,
        attr: sku.label,
        mchId: merchantOf(goods).id,
        price: salePrice(sku.price, person, order.marketing_type),
      }
    })
    if (!lines.length) refuse('请选择商品')
    const goods = lines.reduce((sum, { price, count }) => sum + price * count, 0)
    const couponOff = this.mall
      .of(coupons)
      .takesOff(person.user_id, (order.user_coupon_ids ?? []).map(Number), lines, storeOf(order))
    const left = goods - couponOff
    if (order.marketing_type === 'ScoreMall') return paidInPoints({ lines, goods, couponOff }, left)
    // Bakers bring their cakes for nothing.
    const hasParcel = !isCollected(order) && order.marketing_type !== 'Cake' && !shop.foundAt(lines)
    const shipping = hasParcel && goods > 0 && goods < freeShippingFrom ? shippingCents : 0
    const scoreUsed = order.is_use_score ? this.usableScore(person, left) : 0
    const unpaid = left - scoreUsed * centsPerPoint
    const cardOff = order.is_use_buying_card ? this.usableCard(person, order, unpaid) : 0
    return {
      lines,
      goods,
      shipping,
      couponOff,
      scoreUsed,
      scoreOff: scoreUsed * centsPerPoint,
      cardOff,
      total: unpaid - cardOff + shipping,
    }
  }

  /** Points that could pay for a part of this many cents. */
  usableScore(person: Person, cents: number) {
    return Math.min(this.mall.of(wallet).holds(person.user_id, 'score'), Math.floor(cents / centsPerPoint))
  }

  /** What the shopping card could pay of this many cents: it buys the goods that bring cards. */
  usableCard(person: Person, { marketing_type }: OrderData, cents: number) {
    if (marketing_type !== 'CardCoupons') return 0
    return Math.min(this.mall.of(shoppingCards).total(person.user_id), cents)
  }

  /** An add-on may say itself what is bought, and at which price. */
  create(person: Person, data: OrderData, type: string, price = this.price(person, data, type)) {
    const isPickup = isCollected(data)
    const addressId = data.address_id || 0
    // Who collects it needs none, nor who is sent nothing.
    const isSent = !isPickup && !this.mall.of(catalogue).foundAt(price.lines)
    const address = addressId || isSent ? this.mall.of(addresses).find(person.user_id, addressId) : undefined
    this.mall.of(catalogue).take(price.lines)
    if (type === 'cart')
      for (const { attrId, storeId } of price.lines)
        this.cartFor(data).remove(person.user_id, [attrId], storeId)
    if (price.scoreUsed)
      this.mall.of(wallet).debit(person.user_id, 'score', price.scoreUsed, '积分抵扣', { kind: 'order' })
    if (price.cardOff) this.mall.of(shoppingCards).spend(person.user_id, price.cardOff)
    const userCouponIds = (data.user_coupon_ids ?? []).map(Number)
    this.mall.of(coupons).setUsed(userCouponIds, true)
    const made = byShop(price).map(({ shopId, price: part }, index) => {
      const [first] = part.lines
      const remark = typeof data.remark === 'string' ? data.remark : data.remark?.[shopId]
      return this.add({
        userId: person.user_id,
        price: part,
        address,
        remark: remark ?? '',
        isPickup,
        isBrought: isBrought(data),
        mchId: first?.mchId ?? 0,
        marketingType: data.marketing_type ?? '',
        marketingId: Number(data.active_id ?? data.marketing_id) || 0,
        storeId: first?.storeId ?? 0,
        meetingplaceId: Number(data.meetingplace_id) || undefined,
        // A cancelled part gives them back once.
        userCouponIds: index === 0 ? userCouponIds : [],
        createdAt: this.mall.now(),
      })
    })
    const [order = refuse('请选择商品')] = made
    return { order, trade: this.openTrade(made.map(({ id }) => id)) }
  }

  /** Puts an order into the books as it is: nothing is paid or taken for it. */
  add(fields: Omit<Order, 'id' | 'no' | 'paidAt' | 'receivedAt' | 'cancelledAt'> & Partial<Order>) {
    const id = fields.id ?? this.mall.nextId()
    const order: Order = {
      id,
      no: `QH${String(fields.createdAt).slice(0, 10)}${id}`,
      paidAt: 0,
      receivedAt: 0,
      cancelledAt: 0,
      ...fields,
    }
    this.all.unshift(order)
    return order
  }

  /** Those of a bill, refused where another phone has paid or closed one. */
  payable(orderIds: number[]) {
    const found = orderIds.map((id) => this.find(id))
    if (found.some((order) => this.statusOf(order) !== OrderStatus.unpaid)) refuse('订单已支付或已关闭')
    return found
  }

  /** A bill for all of these orders. */
  openTrade(orderIds: number[]) {
    const [first = refuse('请选择订单'), ...others] = this.payable(orderIds)
    const total = others.reduce((sum, { price }) => sum + price.total, first.price.total)
    const paid = () => {
      for (const order of this.payable(orderIds)) {
        order.paidAt = this.mall.now()
        if (this.mall.of(catalogue).foundAt(order.price.lines)) order.receivedAt = order.paidAt
        order.comesWith?.()
        const buyer = this.mall.of(people).byId(order.userId)
        if (buyer) countForInviter(buyer, order.no, order.price.lines, this.mall)
      }
    }
    return this.mall.of(bills).open(first.userId, total, paid, orderIds)
  }

  find(id: number | string) {
    return orderById(this.all, id)
  }

  /** An order of this person: nobody else's is there for them. */
  own(userId: number, id: number | string) {
    return orderById(this.ofUser(userId), id)
  }

  /** The newest first: examples of the past may have come into the books later. */
  ofUser(userId: number) {
    return this.all
      .filter((order) => order.userId === userId)
      .sort((one, other) => other.createdAt - one.createdAt)
  }

  /** The list of all that somebody has bought in the mall; add-ons lead to one of their examples by its number. */
  listedFor(userId: number, wantedNo?: string) {
    return this.ofUser(userId).filter(
      ({ no, isExample, isService }) => !isService && (!isExample || no === wantedNo),
    )
  }

  paidBy(userId: number) {
    return this.ofUser(userId).filter(({ paidAt }) => paidAt)
  }

  /** Parcels leave and orders lapse by the clock; those of the store that has staff, and of members, wait for them. */
  statusOf(order: Order): number {
    const now = this.mall.now()
    if (order.cancelledAt) return OrderStatus.closed
    if (!order.paidAt) return now > lapsesAt(order) ? this.lapse(order) : OrderStatus.unpaid
    if (order.receivedAt) return order.commentedAt ? OrderStatus.completed : OrderStatus.received
    return this.shippedAt(order) ? OrderStatus.shipped : OrderStatus.paid
  }

  private lapse(order: Order) {
    this.cancel(order)
    return OrderStatus.closed
  }

  secondsToPay(order: Order) {
    return Math.max(0, Math.floor((lapsesAt(order) - this.mall.now()) / 1000))
  }

  shippedAt(order: Order) {
    const { paidAt, storeId, marketingType, isPickup, sentAt = 0 } = order
    if (isPickup) return 0
    if (storeId === staffedStore || shippedByMembers.includes(marketingType)) return sentAt
    const fullAt = groupsFullAt.get(marketingType)
    const readyAt = paidAt && fullAt ? fullAt(order, this.mall) : paidAt
    return readyAt && this.mall.now() > readyAt + shipsAfterMs ? readyAt + shipsAfterMs : 0
  }

  send(order: Order, waybill: Order['waybill']) {
    if (this.statusOf(order) !== OrderStatus.paid) refuse('该订单不能发货')
    Object.assign(order, { sentAt: this.mall.now(), waybill })
  }

  cancel(order: Order) {
    if (order.paidAt) refuse('订单已支付，不能取消')
    if (order.cancelledAt) return
    order.cancelledAt = this.mall.now()
    this.mall.of(catalogue).putBack(order.price.lines)
    this.mall.of(coupons).setUsed(order.userCouponIds, false)
    this.mall.of(wallet).credit(order.userId, 'score', order.price.scoreUsed, '积分退回', { kind: 'refund' })
    const { cardOff } = order.price
    if (cardOff) this.mall.of(shoppingCards).giveBack(order.userId, cardOff)
  }

  /** Sends an order to another address of its shopper's book. */
  move(order: Order, addressId: number) {
    if (this.statusOf(order) !== OrderStatus.unpaid && this.statusOf(order) !== OrderStatus.paid)
      refuse('订单已发货，无法修改地址')
    if (order.isMoved) refuse('每笔订单仅有一次修改机会')
    order.address = this.mall.of(addresses).find(order.userId, addressId)
    order.isMoved = true
  }

  /** A closed order leaves its shopper's list. */
  remove(order: Order) {
    if (this.statusOf(order) !== OrderStatus.closed) refuse('只能删除已关闭的订单')
    this.all.splice(this.all.indexOf(order), 1)
  }

  receive(order: Order) {
    const status = this.statusOf(order)
    // Of what a store has brought, its buyer says once more that it is there.
    if (order.build && status === OrderStatus.received) return void (order.commentedAt = this.mall.now())
    const mayBeThere = order.build && status === OrderStatus.paid && !order.isPickup
    if (status !== OrderStatus.shipped && !mayBeThere) refuse('订单还没有发货')
    order.receivedAt = this.mall.now()
  }

  /** Its buyer has said what the goods are like: nothing is left to do. */
  comment(order: Order) {
    if (this.statusOf(order) !== OrderStatus.received) refuse('该订单暂不能评价')
    order.commentedAt = this.mall.now()
  }

  /** Of its goods. */
  ofStore(storeId: number) {
    return this.all.filter((order) => order.storeId === storeId && !order.isService)
  }

  /** Some orders of the past, one in each state, and what others have bought in a store. */
  seed() {
    const shop = this.mall.of(catalogue)
    const { shopper, promoter } = demoPeople
    const inStore = { buyer: promoter, storeId: staffedStore }
    const past: {
      id?: number
      days: number
      goods: number[]
      paid?: boolean
      received?: boolean
      commented?: boolean
      cancelled?: boolean
      isPickup?: boolean
      isAtNeighbour?: boolean
      buyer?: { user_id: number }
      storeId?: number
      kind?: string
      credit?: number
      /** Who walks through the demo mall for a while still finds it unpaid. */
      payDays?: number
    }[] = [
      { id: 17, days: 0.02, goods: [2], payDays: 1 },
      { days: 0.2, goods: [40, 35, 37], paid: true, isPickup: true, buyer: promoter },
      { days: 6, goods: [38], paid: true, received: true, isPickup: true, buyer: promoter },
      { days: 0.002, goods: [10], buyer: promoter, kind: 'ValetBuy' },
      { days: 3, goods: [35, 40], paid: true, buyer: promoter, kind: 'ValetBuy' },
      { days: 0.05, goods: [6], paid: true, isPickup: true, isAtNeighbour: true, buyer: promoter },
      { days: 0.08, goods: [4, 6], paid: true, isPickup: true, ...inStore },
      { days: 0.005, goods: [1], ...inStore },
      { days: 0.001, goods: [2, 5], paid: true, ...inStore },
      { days: 1, goods: [4], paid: true, ...inStore },
      { days: 12, goods: [3], paid: true, received: true, ...inStore },
      { days: 0.01, goods: [5], paid: true },
      { days: 2, goods: [12, 20], paid: true, credit: 20_000, kind: 'KrJuhe' },
      { days: 9, goods: [3], paid: true, received: true },
      { days: 21, goods: [31, 8], paid: true, received: true, commented: true },
      { days: 33, goods: [27], cancelled: true },
      { id: 16, days: 46, goods: [881, 882], paid: true, received: true, commented: true },
    ]
    for (const [index, { buyer = shopper, storeId = 0, kind = '', ...order }] of past.reverse().entries()) {
      const { id = index, days, goods, paid, received, commented, cancelled, isPickup, credit } = order
      const createdAt = this.mall.now() - days * dayMs
      const lines = goods.map((goodsId) => {
        const found = shop.find(goodsId)
        const sku = shop.sku(goodsId)
        return {
          goodsId,
          attrId: sku.id,
          count: 1,
          name: found.name,
          picture: sku.picture,
          attr: sku.label,
          mchId: merchantOf(found).id,
          price: sku.price,
        }
      })
      const sum = lines.reduce((total, { price }) => total + price, 0)
      const [home] = this.mall.of(addresses).of(shopper.user_id)
      const { nickname, mobile } = this.mall.of(people).byId(buyer.user_id) ?? refuse('用户不存在')
      this.add({
        // The same at each start: links and samples lead to them.
        id,
        userId: buyer.user_id,
        price: { lines, goods: sum, shipping: 0, couponOff: 0, scoreUsed: 0, scoreOff: 0, total: sum },
        address: home && { ...home, name: nickname, mobile },
        remark: '',
        marketingType: storeId ? 'Store' : kind,
        marketingId: 0,
        storeId,
        mchId: lines[0]?.mchId ?? 0,
        userCouponIds: [],
        createdAt,
        isPickup,
        isAtNeighbour: order.isAtNeighbour,
        credit,
        payBefore: order.payDays && createdAt + order.payDays * dayMs,
        ...(paid && { paidAt: createdAt + minuteMs }),
        ...(paid && days >= 1 && { sentAt: createdAt + shipsAfterMs }),
        ...(received && { receivedAt: createdAt + 3 * dayMs }),
        ...(commented && { commentedAt: createdAt + 4 * dayMs }),
        ...(cancelled && { cancelledAt: createdAt + minuteMs }),
      })
    }
  }
}

export const orders = slice((mall) => {
  const book = new Orders(mall)
  book.seed()
  return book
})
