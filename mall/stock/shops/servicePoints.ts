/*
 * Keeps track of who holds goods in groups, books visits to collect them at a service point, and
 * writes the groups off there. Groups come in through `buy` or `handOn`, and `book` ties a holding
 * to a point. `byCode` then finds the open booking, `writeOff` checks it and lowers the stock, and
 * `redeem` closes it and returns the incomes to be credited. A booking refers to the holding
 * object itself, so its counts are shared. The constructor builds a past with the same methods but
 * calls `redeem` directly, which leaves stock and wallet untouched.
 */
import type { AppointmentForm } from '@/routes/plugins3/ServicePointAppointment/api'
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText, midnightOf, minuteMs } from '../../engine/format'
import { wallet } from '../money/wallet'
import { demoPeople, members } from '../people/people'

interface ServicePoint {
  id: number
  name: string
  address: string
  desc: string
  contact: string
  /** Who runs it and writes off there. */
  userId: number
  /**
   * Counted from 1 for Monday: the point that opens only at weekends has 6 and 7.
   */
  days?: number[]
  hours?: string[]
}

/** Groups of a goods that a member holds. */
export interface GroupHolding {
  id: number
  no: string
  userId: number
  goodsId: number
  /**
   * Shrinks when groups are handed on, while `used` grows when they are redeemed; what is left is
   * the difference.
   */
  num: number
  used: number
  /** False: they are there to be handed on. */
  isMine: boolean
  /** Who has handed them on. */
  fromId?: number
}

interface TakenProduct {
  id: number
  num: number
}

export interface GroupBooking {
  id: number
  code: string
  holding: GroupHolding
  pointId: number
  /** "2027-01-05 09:30" */
  at: string
  remark: string
  /**
   * Absent while the booking is open. `left` is what the holding had right after this redemption,
   * and later ones don't change it.
   */
  done?: { time: number; left: number; products: readonly TakenProduct[] }
}

export const changeKinds = { bought: 1, received: 2, handedOn: 3, redeemed: 4 } as const
type ChangeKind = (typeof changeKinds)[keyof typeof changeKinds]

/**
 * One line in a member's history. Handing on writes two, one for each side, and `otherId` names
 * the opposite side; the other kinds leave it out.
 */
interface Change {
  id: number
  userId: number
  time: number
  kind: ChangeKind
  goodsId: number
  num: number
  otherId?: number
}

/** What somebody was paid for groups that a member has redeemed. */
interface Income {
  id: number
  userId: number
  time: number
  /**
   * The member whose redemption brought the money, not the one who is paid.
   */
  sourceId: number
  goodsId: number
  num: number
  desc: string
  orderNo: string
  cents: number
}
/** For each group: the service point that hands it out, and whoever had handed it on to its holder. */
const pay = { point: 500, giver: 200 }

const { shopper, promoter } = demoPeople

export const servicePoints: readonly ServicePoint[] = [
  {
    id: 1,
    name: '青禾茶事·西湖服务点',
    address: '浙江省杭州市西湖区龙井路 18 号',
    desc: '按组兑换当季新茶，也可以坐下来先喝一杯再挑。',
    contact: '周启航',
    userId: promoter.user_id,
    days: [1, 2, 3, 4, 5, 6],
    hours: ['09:00-12:00', '13:30-18:00'],
  },
  {
    id: 2,
    name: '青禾茶事·滨江服务点',
    address: '浙江省杭州市滨江区江南大道 228 号',
    desc: '写字楼一层，午休时间也有人在。',
    contact: '南风知意',
    userId: 201,
    days: [1, 2, 3, 4, 5],
    hours: ['10:00-20:00'],
  },
  {
    id: 3,
    name: '平江路周末茶铺',
    address: '江苏省苏州市姑苏区平江路 66 号',
    desc: '只在周末开门，欢迎自带茶罐。',
    contact: '阿树',
    userId: 203,
    days: [6, 7],
    hours: ['09:30-17:00'],
  },
  {
    id: 4,
    name: '花木自助服务点',
    address: '上海市浦东新区花木路 500 号',
    desc: '',
    contact: '晚晴',
    userId: 207,
  },
]

/** By goods id: groups that the first service point has. */
const stockAtStart = { 1: 40, 2: 12, 3: 26, 4: 0, 5: 60 }

/** Who holds goods in groups, where they are handed out, and who has earned by it. */
export class ServicePoints {
  /**
   * Object keys are strings, so they are turned into numbers here; otherwise lookups by a
   * product's numeric id would find nothing.
   */
  readonly stock = new Map(Object.entries(stockAtStart).map(([id, num]) => [Number(id), num]))
  readonly holdings: GroupHolding[] = []
  /** Newest first, as all that follows. */
  readonly bookings: GroupBooking[] = []
  readonly changes: Change[] = []
  readonly incomes: Income[] = []

  constructor(private readonly mall: Mall) {
    // Ten in the morning, to agree with the "10:00" that `record` writes into each appointment.
    const today = midnightOf(mall.now()) + 10 * 60 * minuteMs
    const longAgo = today - 60 * dayMs
    const own = this.buy({ userId: shopper.user_id, goodsId: 5, num: 10 }, longAgo)
    const usedUp = this.buy({ userId: shopper.user_id, goodsId: 3, num: 5 }, longAgo)
    this.buy({ userId: shopper.user_id, goodsId: 1, num: 78, isMine: false }, longAgo)
    this.buy({ userId: promoter.user_id, goodsId: 2, num: 4 }, longAgo)
    // Needs the purchase of 78 above, since `handOn` refuses more than is left: twelve times 4
    // takes 48 of them.
    members.slice(0, 12).forEach(({ id }, index) => {
      const holding = this.handOn(shopper.user_id, id, 1, 4, today - (index + 30) * dayMs)
      const isOpen = index % 3 === 0
      const products = isOpen ? [] : [{ id: (index % 5) + 1, num: 1 + (index % 2) }]
      // Open ones lie ahead, the others in the past. Index 1 received its groups 31 days ago and
      // redeemed two for product 2 13 days ago, so handing on comes before redeeming.
      this.record(holding, today + (isOpen ? index + 1 : -index - 12) * dayMs, products)
    })
    this.record(usedUp, today - 9 * dayMs, [{ id: 3, num: 5 }])
    this.record(own, today - 6 * dayMs, [{ id: 5, num: 2 }])
    this.record(own, today - 3 * dayMs, [{ id: 2, num: 1 }])
    // No products, so this booking stays open; 2 and 1 of the 10 groups are used by now, which
    // leaves 7.
    this.record(own, today + 3 * dayMs, [])
    // The bookings above were not made in order of their dates. Comparing the texts is enough
    // because year, month and day come first, with leading zeros.
    this.bookings.sort((one, other) => other.at.localeCompare(one.at))
    for (const log of [this.changes, this.incomes]) log.sort((one, other) => other.time - one.time)
  }

  private hold(held: Pick<GroupHolding, 'userId' | 'goodsId' | 'num'> & Partial<GroupHolding>) {
    const id = this.holdings.length + 1
    // `held` is spread last so that it can override the defaults, as the purchase with `isMine:
    // false` does. The id follows from the length, so it stays unique only while no holding is
    // removed.
    const holding: GroupHolding = { id, no: `FW${27_000_000 + id}`, used: 0, isMine: true, ...held }
    this.holdings.push(holding)
    return holding
  }

  private buy(bought: Parameters<ServicePoints['hold']>[0], time: number) {
    const { userId, goodsId, num } = bought
    this.change({ userId, time, kind: changeKinds.bought, goodsId, num })
    return this.hold(bought)
  }

  /** An appointment at the first point, in the past with what was handed out there. */
  private record(holding: GroupHolding, time: number, products: readonly TakenProduct[]) {
    const remark = products.length ? '' : '想先试喝一下'
    const booking = this.add(holding, { service_point_id: 1, reserve_at: `${dayText(time)} 10:00`, remark })
    if (products.length) this.redeem(booking, products, time)
  }

  private add(
    holding: GroupHolding,
    { service_point_id, reserve_at, remark }: Omit<AppointmentForm, 'order_id'>,
  ) {
    const id = this.bookings.length + 1
    const pointId = service_point_id
    const booking: GroupBooking = { id, code: `50${100_000 + id}`, holding, pointId, at: reserve_at, remark }
    this.bookings.unshift(booking)
    return booking
  }

  pointOf(userId: number) {
    return servicePoints.find((point) => point.userId === userId) ?? refuse('您还不是服务点负责人')
  }

  booking(id: number | string) {
    return this.bookings.find((one) => one.id === Number(id)) ?? refuse('预约不存在')
  }

  openBookingOf(holding: GroupHolding) {
    // Compares the objects themselves, so a copied holding would not be recognised.
    return this.bookings.find((one) => one.holding === holding && !one.done)
  }

  /**
   * `order_id` is the id of a holding, which must belong to the caller and be meant for their own
   * use. An open booking is changed in place and keeps its id and code, so booking again doesn't
   * add a second one.
   */
  book(userId: number, { order_id, ...form }: AppointmentForm) {
    const holding =
      this.holdings.find((one) => one.id === order_id && one.userId === userId && one.isMine) ??
      refuse('订单不存在')
    if (holding.used >= holding.num) refuse('该订单的组数已用完')
    if (!servicePoints.some(({ id }) => id === form.service_point_id)) refuse('服务点不存在')
    const open = this.openBookingOf(holding)
    if (!open) return this.add(holding, form)
    return Object.assign(open, {
      pointId: form.service_point_id,
      at: form.reserve_at,
      remark: form.remark,
    })
  }

  /** What a code stands for at a point. */
  byCode(code: string, pointId: number) {
    const booking = this.bookings.find((one) => one.code === code) ?? refuse('未找到该核销码')
    if (booking.pointId !== pointId) refuse('该预约不属于本服务点')
    return booking.done ? refuse('该核销码已使用') : booking
  }

  /**
   * Expects an open booking, as `byCode` returns it. A booking sets no groups aside, so what is
   * left is checked here again. All checks come before the first change, so a refusal leaves
   * stock, holding and wallet as they were.
   */
  writeOff(booking: GroupBooking, products: readonly TakenProduct[]) {
    const { holding } = booking
    const num = products.reduce((sum, product) => sum + product.num, 0)
    if (num < 1) refuse('请选择产品')
    if (num > holding.num - holding.used) refuse('剩余组数不足')
    if (products.some(({ id, num: wanted }) => wanted > (this.stock.get(id) ?? 0))) refuse('产品库存不足')
    for (const product of products)
      this.stock.set(product.id, (this.stock.get(product.id) ?? 0) - product.num)
    for (const { userId, cents, desc, orderNo } of this.redeem(booking, products, this.mall.now()))
      this.mall.of(wallet).credit(userId, 'balance', cents, desc, { orderNo })
  }

  /**
   * Each piece uses up one group whichever product it is, so the history names the goods of the
   * holding, not the products taken.
   */
  private redeem(booking: GroupBooking, products: readonly TakenProduct[], time: number) {
    const { holding, pointId } = booking
    const { userId, goodsId, no } = holding
    const num = products.reduce((sum, product) => sum + product.num, 0)
    holding.used += num
    // Must follow the line that raises `used`, or `left` would still count the groups just handed
    // out.
    booking.done = { time, left: holding.num - holding.used, products }
    this.change({ userId, time, kind: changeKinds.redeemed, goodsId, num })
    const income = { time, sourceId: userId, goodsId, num, orderNo: no }
    const point = servicePoints.find(({ id }) => id === pointId)
    // Two groups that were handed on bring the point's runner 1000 cents and the giver 400.
    // Without a giver, `fromId` is undefined and `flatMap` drops that entry.
    const paid = [
      { ...income, userId: point?.userId, desc: '服务点核销补贴', cents: pay.point * num },
      { ...income, userId: holding.fromId, desc: '下级核销奖励', cents: pay.giver * num },
    ].flatMap((one) => (one.userId ? [{ ...one, id: this.mall.nextId(), userId: one.userId }] : []))
    this.incomes.unshift(...paid)
    return paid
  }

  private change(change: Omit<Change, 'id'>) {
    this.changes.unshift({ id: this.mall.nextId(), ...change })
  }

  /** The groups of a goods that a member has left. */
  left(userId: number, goodsId: number) {
    // Oldest first, as `hold` appends; `handOn` takes groups in this order.
    const holdings = this.holdings.filter((one) => one.userId === userId && one.goodsId === goodsId)
    return { holdings, num: holdings.reduce((sum, { num, used }) => sum + num - used, 0) }
  }

  handOn(userId: number, receiverId: number, goodsId: number, wanted: number, time = this.mall.now()) {
    const { holdings, num } = this.left(userId, goodsId)
    // Written this way round so that NaN is refused too.
    if (!(wanted > 0)) refuse('请填写分发数量')
    if (wanted > num) refuse('库存不足')
    let open = wanted
    // With 3 and 5 left in two holdings and 6 wanted, the first gives 3 and the second 3. Lowering
    // `num` rather than raising `used` keeps handed-on groups apart from redeemed ones.
    for (const holding of holdings) {
      const given = Math.min(open, holding.num - holding.used)
      holding.num -= given
      open -= given
    }
    this.change({ userId, time, kind: changeKinds.handedOn, goodsId, num: wanted, otherId: receiverId })
    this.change({
      userId: receiverId,
      time,
      kind: changeKinds.received,
      goodsId,
      num: wanted,
      otherId: userId,
    })
    // `fromId` is what later earns the giver a reward when the receiver redeems. `isMine` defaults
    // to true, so the receiver can book with it.
    return this.hold({ userId: receiverId, goodsId, num: wanted, fromId: userId })
  }
}

export const groupGoods = slice((mall) => new ServicePoints(mall))
