/*
 * Keeps the refund, return and exchange cases that shoppers open on single order lines, in one
 * newest-first list. A case moves through its statuses by recorded steps, and its status is that
 * of the newest step. No timer answers for the merchant: the answer that has fallen due is worked
 * out when a case or its order's state is read, and staffed stores and clinics are left to answer
 * by hand. Paying a case credits the wallet, gives back the shopping card's share and may close
 * the order.
 */
import { refundAmount } from '@/modules/refunds/refundAmount'
import { RefundStatus, RefundType, type RefundRequest } from '@/utils/api/records/refund'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, priceText, readCents } from '../../engine/format'
import { orders, type Order } from './orders'
import type { PricedLine } from './orderParts'
import { demoPeople } from '../people/people'
import { staffedClinics } from '../outpatient/clinics'
import { papers } from '../outpatient/papers'
import { staffedStore } from '../shops/stores'
import { shoppingCards } from '../money/shoppingCards'
import { wallet } from '../money/wallet'

/** Who said what in a case, by its labels. */
interface Step {
  at: number
  status: number
  content: Record<string, string>
}

export interface Refund {
  id: number
  /**
   * The live order, not a copy: cases are matched to orders by identity, and a full refund writes
   * to it.
   */
  order: Order
  lineId: number
  type: number
  count: number
  /**
   * Fixed when the case is opened; paying later uses this figure and doesn't work it out again.
   */
  cents: number
  status: number
  steps: Step[]
  isWithdrawn: boolean
}

export const refundTypes = {
  [RefundType.money]: '仅退款',
  [RefundType.goods]: '退款且退货',
  [RefundType.exchange]: '换货',
}

/** What a line's pieces cost with coupon, points and shopping card taken off, in cents. */
export function paidFor({ price, credit = 0 }: Order, line: PricedLine) {
  const { goods, couponOff, scoreOff, cardOff = 0 } = price
  return Math.floor((line.price * line.count * (goods - couponOff - scoreOff - cardOff - credit)) / goods)
}

/** The merchant wants to hear more of it first. */
const vagueReason = { id: 4, value: '其他' }
export const refundReasons = [
  { id: 1, value: '不想要了' },
  { id: 2, value: '商品与描述不符' },
  { id: 3, value: '商品破损' },
  vagueReason,
]

const answersAfterMs = 60_000

/**
 * What shoppers want to give back. The merchant answers within a minute, and pays once the goods are there; a store with
 * staff does so when they say it.
 */
export class Refunds {
  private readonly all: Refund[] = []

  constructor(private readonly mall: Mall) {}

  /** Lines are numbered by their order. */
  line(userId: number, lineId: number): { order: Order; line: PricedLine } {
    // A line's number is its order's id times 100 plus its index: 70103 is the fourth line of
    // order 701.
    const order = this.mall.of(orders).own(userId, Math.floor(lineId / 100))
    const line = order.price.lines[lineId % 100] ?? refuse('商品不存在')
    return { order, line }
  }

  ofUser(userId: number) {
    return this.all
      .filter(({ order, isWithdrawn }) => order.userId === userId && !isWithdrawn)
      .map(this.settled)
  }

  ofStore(storeId: number) {
    return this.all.filter(({ order, isWithdrawn }) => order.storeId === storeId && !isWithdrawn)
  }

  /** What a store still gets for the orders of a week: they are settled after that. */
  unsettledOf(storeId: number) {
    const since = this.mall.now() - 7 * dayMs
    const sold = this.mall
      .of(orders)
      .ofStore(storeId)
      .filter(({ paidAt }) => paidAt > since)
    // Only refunds on the orders summed above are taken off, so one on an older order can't lower
    // this week's figure. Exchanges also end as completed but pay nothing back.
    const paidBack = this.ofStore(storeId).filter(
      ({ order, status, type }) =>
        sold.includes(order) && status === RefundStatus.completed && type !== RefundType.exchange,
    )
    return (
      sold.reduce((sum, { price }) => sum + price.total, 0) -
      paidBack.reduce((sum, { cents }) => sum + cents, 0)
    )
  }

  /** The newest case of a line. */
  ofLine(lineId: number) {
    const found = this.all.find((refund) => refund.lineId === lineId && !refund.isWithdrawn)
    return found && this.settled(found)
  }

  find(userId: number, { id, order_detail_id }: { id?: number; order_detail_id?: number }) {
    // An id other than 0 decides; without one the newest case of the line is taken. Unlike in the
    // lists, a withdrawn case is still found here.
    const found = this.all.find(
      (refund) =>
        refund.order.userId === userId && (id ? refund.id === id : refund.lineId === order_detail_id),
    )
    return this.settled(found ?? refuse('售后单不存在'))
  }

  ask(userId: number, request: RefundRequest) {
    const { order, line } = this.line(userId, request.order_detail_id)
    // A refused or completed case blocks the line too; only withdrawing a refused one frees it for
    // another request.
    if (this.ofLine(request.order_detail_id)) refuse('该商品已在售后中')
    const count = request.num
    // The amount is worked out again here and must equal the requested text exactly, so the
    // request can't set what is paid.
    const paid = refundAmount({ goods_price: priceText(paidFor(order, line)), num: line.count }, count)
    if (request.refund_price !== paid) refuse('退款金额不正确')
    const refund: Refund = {
      id: this.mall.nextId(),
      order,
      lineId: request.order_detail_id,
      type: request.type,
      count,
      cents: readCents(paid),
      status: RefundStatus.applied,
      steps: [],
      isWithdrawn: false,
    }
    // This first step starts the merchant's minute and holds the reason that decides the answer.
    this.move(refund, RefundStatus.applied, { 申请原因: request.reason, 申请说明: request.remark })
    this.all.unshift(refund)
    return refund
  }

  /**
   * A given time lets an answer worked out late carry the moment it fell due.
   */
  private move(refund: Refund, status: number, content: Record<string, string>, at = this.mall.now()) {
    refund.status = status
    refund.steps.unshift({ at, status, content })
  }

  /** An order's state, once its merchant has answered what was asked back of it. */
  statusOf(order: Order) {
    // Settling comes first because a payment may set the order's cancelledAt, which its state
    // should already reflect.
    for (const refund of this.all) if (refund.order === order) this.settled(refund)
    return this.mall.of(orders).statusOf(order)
  }

  private hasStaff({ id, storeId }: Order) {
    const clinic = this.mall.of(papers).orders.get(id)?.clinicId ?? 0
    return storeId === staffedStore || staffedClinics.includes(clinic)
  }

  /** What the merchant has done since. */
  private readonly settled = (refund: Refund) => {
    // Read an hour late, a case asked at 10:00 is still answered as of 10:01. One pass is enough:
    // what follows an answer is final or waits for the shopper. As an arrow function it keeps its
    // `this` when handed to map.
    const [last] = refund.steps
    const at = (last?.at ?? 0) + answersAfterMs
    if (this.mall.now() < at || refund.isWithdrawn || this.hasStaff(refund.order)) return refund
    if (refund.status === RefundStatus.applied) {
      const isVague = refund.steps[0]?.content.申请原因 === vagueReason.value
      if (isVague) this.refuse(refund, '请说明具体原因后重新申请', at)
      else this.agree(refund, at)
    } else if (refund.status === RefundStatus.returning) this.takeBack(refund, at)
    return refund
  }

  agree(refund: Refund, at = this.mall.now()) {
    if (refund.status !== RefundStatus.applied) refuse('该申请已处理')
    // Without goods to wait for, agreeing pays at once; the other types wait for sendBack.
    if (refund.type === RefundType.money) this.pay(refund, at)
    else this.move(refund, RefundStatus.agreed, { 商家说明: '请将商品寄回退货地址' }, at)
  }

  refuse(refund: Refund, reason: string, at = this.mall.now()) {
    if (refund.status !== RefundStatus.applied) refuse('该申请已处理')
    this.move(refund, RefundStatus.refused, { 拒绝原因: reason }, at)
  }

  /** The goods are back at the merchant. */
  takeBack(refund: Refund, at = this.mall.now()) {
    if (refund.status !== RefundStatus.returning) refuse('商品还没有寄回')
    if (refund.type === RefundType.exchange)
      this.move(refund, RefundStatus.awaitingShipment, { 商家说明: '已收到退回的商品，新商品正在寄出' }, at)
    else this.pay(refund, at)
  }

  private pay(refund: Refund, at: number) {
    // The status must change before anything else: isPaidBack reads this case again through
    // ofLine, which settles it, and a case still open would be paid a second time.
    this.move(refund, RefundStatus.completed, { 退款金额: `￥${priceText(refund.cents)}` }, at)
    const { order, lineId, count, cents } = refund
    this.mall.of(wallet).credit(order.userId, 'balance', cents, '售后退款', { kind: 'refund' })
    // The card's share was left out of the wallet's amount and goes back separately: for 5000 of
    // 10000 in goods with 2000 paid by card, that is 1000.
    const { lines, goods, cardOff = 0 } = order.price
    const cost = (lines[lineId % 100]?.price ?? 0) * count
    if (cardOff) this.mall.of(shoppingCards).giveBack(order.userId, Math.floor((cost * cardOff) / goods))
    // Nothing of it is left to be sent, received or commented on.
    if (this.isPaidBack(order)) order.cancelledAt = at
  }

  private isPaidBack({ id, price }: Order) {
    // Every line needs a completed refund of its full count. One piece back out of two, or an
    // exchange, keeps the order open.
    return price.lines.every(({ count }, index) => {
      const refund = this.ofLine(id * 100 + index)
      return (
        refund?.status === RefundStatus.completed &&
        refund.type !== RefundType.exchange &&
        refund.count === count
      )
    })
  }

  sendBack(refund: Refund, express: string, number: string) {
    if (refund.status !== RefundStatus.agreed) refuse('当前状态不能填写物流单号')
    this.move(refund, RefundStatus.returning, { 物流公司: express, 物流单号: number })
  }

  withdraw(refund: Refund) {
    if (refund.isWithdrawn || refund.status === RefundStatus.completed) refuse('该售后单不能撤销')
    // The case stays in the list, but ofLine now passes over it and settled leaves it alone.
    refund.isWithdrawn = true
    this.move(refund, RefundStatus.refused, { 说明: '买家撤销了申请' })
  }

  takeDelivery(refund: Refund) {
    // Only exchanges get to this status, so completing here moves no money.
    if (refund.status !== RefundStatus.awaitingShipment) refuse('商家还没有发货')
    this.move(refund, RefundStatus.completed, { 说明: '买家已收到换货商品' })
  }

  /** Asked for a day ago. */
  askBefore(order: Order, index: number, type: number, reason: string) {
    const line = order.price.lines[index]
    if (!line) return undefined
    const refund = this.ask(order.userId, {
      order_detail_id: order.id * 100 + index,
      shipping_status: 1,
      type,
      reason_id: 0,
      reason,
      remark: '颜色和图片不一样',
      refund_price: priceText(paidFor(order, line)),
      num: line.count,
      pick_type_code: '',
      pic_list: '[]',
    })
    // With the request a day old, the merchant's minute is long over, and the next read settles
    // the case unless staff answer for it.
    for (const step of refund.steps) step.at -= dayMs
    // The same at each start: links and samples lead to them.
    refund.id = this.all.length
    return refund
  }

  /** Some of the past: one that the merchant agreed to, one refused; in the store one to answer and one on its way back. */
  seed(userId: number) {
    const book = this.mall.of(orders)
    const own = book.ofUser(userId).find(({ receivedAt, price }) => receivedAt && price.lines.length > 1)
    if (own) {
      this.askBefore(own, 0, RefundType.goods, '商品与描述不符')
      this.askBefore(own, 1, RefundType.goods, vagueReason.value)
    }
    const sent = book.ofStore(staffedStore).filter(({ sentAt }) => sentAt)
    // Each sent order of the staffed store gets a case; only the first is carried on, the others
    // stay open for staff to answer.
    const [returned] = sent.map((order) => this.askBefore(order, 0, RefundType.goods, '不想要了'))
    if (!returned) return
    this.agree(returned)
    this.sendBack(returned, '顺丰速运', 'SF1357924680')
  }
}

export const refunds = slice((mall) => {
  const cases = new Refunds(mall)
  cases.seed(demoPeople.shopper.user_id)
  return cases
})
