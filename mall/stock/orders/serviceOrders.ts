import { ServiceStatus, ServiceWay } from '@/modules/booking/orderApi'
import type { ReservationRequest } from '@/routes/plugins2/reserveService/api'
import { OrderStatus } from '@/utils/api/records/order'
import type { OrderData } from '@/utils/api/records/checkout'
import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, minuteMs, timeText } from '../../engine/format'
import { catalogue, type Goods } from '../goods/goods'
import { minutesOf, ownTimes, technicianOf } from '../goods/serviceReplies'
import { heldServiceCards, storeCard, type HeldServiceCard } from '../money/serviceCards'
import { addresses } from '../people/addresses'
import { demoPeople } from '../people/people'
import { technicians, type Technician } from '../people/technicians'
import { merchantOf } from '../shops/merchants'
import { staffedStore, storeById } from '../shops/stores'
import { orders, type Order } from './orders'
import { refunds } from './refunds'
import { asGoodsOrder, serviceOf } from './servicePreview'

/** One use of a service card: what cancelling it costs, in uses, from how many hours before it begins. */
interface CardUse {
  deduct: number
  hours: number
  held?: HeldServiceCard
  /** Who serves, there or at the holder's; the mall itself where none is named. */
  storeId?: number
}

/** An order of a service: who serves, when and where. */
export interface ServiceBooking {
  order: Order
  /** `ServiceWay` */
  way: number
  /** Nobody: whoever is sent. */
  technician?: Technician
  /** "2027-01-05 09:30"; empty until a time is booked. */
  moment: string
  /** Whoever serves has agreed to come. */
  isTaken?: boolean
  /** Why they haven't. */
  rejectReason?: string
  servedAt?: number
  /** The diary of whoever was to serve has the time back. */
  isReleased?: boolean
  card?: CardUse
}

/** A store takes what is booked with a card, or doesn't, before anything else happens. */
const awaitsStore = ({ card, isTaken }: ServiceBooking) => Boolean(card?.storeId) && !isTaken

/** Who tries the worker's side sees to these orders; all others are served once their time has come. */
const isOfDemoWorker = ({ technician }: ServiceBooking) => technician?.userId === demoPeople.promoter.user_id

const minutesOfOrder = ({ price }: Order, mall: Mall) => minutesOf(price.lines[0]?.attrId ?? 0, { mall })

/** All services that have been ordered, for their shoppers and for those who serve. */
export class ServiceOrders {
  /** The newest first. */
  readonly all: ServiceBooking[] = []

  constructor(private readonly mall: Mall) {}

  /** `ServiceStatus` */
  statusOf(booking: ServiceBooking): number {
    const { order, moment, servedAt } = booking
    const status = this.mall.of(refunds).statusOf(order)
    if (status === OrderStatus.closed) {
      this.release(booking)
      return ServiceStatus.cancelled
    }
    if (status === OrderStatus.unpaid) return ServiceStatus.unpaid
    if (order.receivedAt) return ServiceStatus.accepted
    if (!moment || awaitsStore(booking)) return ServiceStatus.paid
    const isOver = !isOfDemoWorker(booking) && moment < timeText(this.mall.now())
    return servedAt || isOver ? ServiceStatus.served : ServiceStatus.booked
  }

  ofUser(userId: number) {
    return this.all.filter(({ order }) => order.userId === userId)
  }

  own(id: number | string, { user }: Visit) {
    return this.ofUser(user.user_id).find(({ order }) => order.id === Number(id)) ?? refuse('订单不存在')
  }

  /** How many of somebody's orders wait in each state. */
  counts({ user }: Visit) {
    const counts: Record<string, number> = {}
    const waiting = this.ofUser(user.user_id).filter(({ order }) => !order.commentedAt)
    for (const booking of waiting) {
      const status = this.statusOf(booking)
      counts[status] = (counts[status] ?? 0) + 1
    }
    return counts
  }

  of(technician: Technician) {
    return this.all.filter((booking) => booking.technician === technician)
  }

  /** When somebody can begin a service, with all that has been ordered from them. */
  freeTimes({ id, sku_id }: { id: number; sku_id: number }, visit: Visit) {
    const technician = technicianOf({ user_id: id }, visit)
    return this.mall.of(technicians).diaryOf(technician, minutesOf(sku_id, visit))
  }

  /** Once only: others may have taken the time since. */
  private release(booking: ServiceBooking) {
    const { order, technician, moment, isReleased } = booking
    if (technician && moment && !isReleased)
      this.mall.of(technicians).release(technician, moment, minutesOfOrder(order, this.mall))
    booking.isReleased = true
  }

  private expect(booking: ServiceBooking, status: number) {
    if (this.statusOf(booking) !== status) refuse('订单状态已变化，请刷新后重试')
  }

  add(booking: ServiceBooking) {
    Object.assign(booking.order, { isService: true, isPickup: true } satisfies Partial<Order>)
    this.all.unshift(booking)
    return booking
  }

  /** Books with the order who and when, as far as it says so. */
  create(data: OrderData, type: string, visit: Visit) {
    const { id: goodsId, service } = serviceOf(data, visit)
    const way = Number(data.service_type) || ServiceWay.home
    const isAtHome = way === ServiceWay.home
    if (isAtHome && !data.address_id) refuse('请选择服务地址')
    const moment = service.reserveType ? String(data.select_time ?? '') : ownMoment(goodsId, data, visit)
    const technician = this.technician(data.tech_id)
    const ordered = { ...asGoodsOrder(data, visit), address_id: isAtHome ? data.address_id : 0 }
    const book = visit.of(orders)
    const price = book.price(visit.user, ordered, type)
    if (technician && moment)
      this.mall.of(technicians).book(technician, moment, minutesOf(Number(data.attr_id), visit))
    const made = book.create(visit.user, ordered, type, price)
    this.add({ order: made.order, way, technician, moment })
    return made
  }

  private technician(id: unknown) {
    return this.mall.of(technicians).all.find((one) => one.id === Number(id))
  }

  /** Books an order that was bought without a time. */
  reserve({ order_id, tech_id, select_time }: ReservationRequest, visit: Visit) {
    const booking = this.own(order_id, visit)
    this.expect(booking, ServiceStatus.paid)
    const technician = this.technician(tech_id)
    if (technician)
      this.mall.of(technicians).book(technician, select_time, minutesOfOrder(booking.order, this.mall))
    const booked = { technician, moment: select_time, isTaken: false, isReleased: false, rejectReason: '' }
    Object.assign(booking, booked)
  }

  /** One use of a service card is an order that costs nothing. */
  reserveWithCard(request: ReservationRequest, visit: Visit) {
    const { tech_id, select_time, service_type, store_id, secondary_card_no } = request
    const held = visit.of(heldServiceCards).usable(secondary_card_no, visit)
    const team = this.mall.of(technicians)
    // Who chooses a store names it twice: whom it sends is its own affair.
    const technician = tech_id === store_id ? undefined : this.technician(tech_id)
    const offered = technician
      ? team.servicesOf(technician)
      : storeById(this.mall, Number(store_id)).goods.filter((goods) => goods.service)
    if (!offered.length) refuse('该门店暂无可预约的服务')
    const isOnCard = (goods: Goods) => held.card.services.some(({ name }) => name === goods.name)
    const goods =
      offered.find(isOnCard) ?? this.mall.of(catalogue).all.find(isOnCard) ?? refuse('该次卡已失效')
    const { id: skuId } = this.mall.of(catalogue).sku(goods.id)
    if (technician) team.book(technician, select_time, minutesOf(skuId, visit))
    const way = Number(service_type) || ServiceWay.home
    const order = orderOf(goods.id, way, visit.user.user_id, true, this.mall)
    const card = { deduct: 1, hours: 24, held, storeId: store_id || 0 }
    // Whoever tries the mall answers for their own store by hand.
    const isTaken = card.storeId > 0 && card.storeId !== staffedStore
    this.add({ order, way, technician, moment: select_time, card, isTaken })
    held.left -= 1
  }

  /** What was booked with cards at a store. */
  withCardsOf(storeId: number) {
    return this.all.filter(({ card }) => card?.storeId === storeId)
  }

  /** Whoever was to serve agrees. */
  take(booking: ServiceBooking) {
    this.expect(booking, awaitsStore(booking) ? ServiceStatus.paid : ServiceStatus.booked)
    booking.isTaken = true
  }

  /** Or doesn't: the shopper books anew, with a card from the start. */
  turnDown(booking: ServiceBooking, rejectReason: string) {
    if (awaitsStore(booking)) {
      booking.rejectReason = rejectReason
      return this.giveUp(booking)
    }
    this.expect(booking, ServiceStatus.booked)
    this.release(booking)
    Object.assign(booking, { technician: undefined, moment: '', rejectReason })
  }

  /** Done, says who has served. */
  serve(booking: ServiceBooking) {
    this.expect(booking, ServiceStatus.booked)
    booking.servedAt = this.mall.now()
  }

  /** Well done, says the shopper. */
  accept(booking: ServiceBooking) {
    this.expect(booking, ServiceStatus.served)
    booking.order.receivedAt = this.mall.now()
  }

  /** One use of a service card isn't wanted after all. */
  giveUp(booking: ServiceBooking) {
    if (!booking.card) refuse('该订单不能取消预约')
    if (this.statusOf(booking) !== ServiceStatus.paid) this.expect(booking, ServiceStatus.booked)
    const { held, deduct, hours } = booking.card
    const isLate = !awaitsStore(booking) && booking.moment < timeText(this.mall.now() + hours * 60 * minuteMs)
    if (held) held.left += isLate ? 1 - deduct : 1
    this.release(booking)
    booking.order.cancelledAt = this.mall.now()
  }
}

function ownMoment(goodsId: number, { time_id, time_spec_id }: OrderData, visit: Visit) {
  const day = ownTimes(goodsId, visit).find(({ id }) => id === Number(time_id))
  const spec = day?.specs.find((one) => one.time_spec_id === Number(time_spec_id))
  return day && spec ? `${day.reserve_time} ${spec.spec_time.slice(0, 5)}` : ''
}

interface Past extends Partial<Omit<ServiceBooking, 'order' | 'technician'>> {
  goods: number
  technician?: number
  /** The last free time of this of the coming days. */
  inDays?: number
  /** How long ago it was ordered, and served. */
  days: number
  isPaid?: false
  isAccepted?: true
  isCommented?: true
  isCancelled?: true
}

const atStore: CardUse = { deduct: 1, hours: 24, storeId: staffedStore }

/** One in each state, and more of those that wait for whoever tries the mall. */
const pasts: Past[] = [
  { days: 34, goods: 803, isPaid: false, isCancelled: true },
  { days: 26, goods: 804, technician: 11, isAccepted: true, isCommented: true },
  { days: 15, goods: 807, technician: 301, way: ServiceWay.store, isAccepted: true },
  { days: 12, goods: 802, technician: 1, isAccepted: true },
  { days: 4, goods: 801, technician: 5 },
  { days: 3, goods: 802, technician: 1 },
  { days: 2, goods: 802, rejectReason: '当天已有其他预约，麻烦您改约其他时间' },
  { days: 1.5, goods: 805, technician: 101, inDays: 2, way: ServiceWay.store },
  { days: 1.2, goods: 802, technician: 1, inDays: 2, isTaken: true },
  { days: 1, goods: 802, technician: 1, inDays: 0, card: { deduct: 2, hours: 48 } },
  { days: 0.5, goods: 802, technician: 1, inDays: 3 },
  { days: 0.002, goods: 801, technician: 6, inDays: 1, isPaid: false },
  { days: 1.12, goods: 805, technician: 101, inDays: 1, way: ServiceWay.store, card: atStore },
  { days: 1.14, goods: 805, technician: 101, inDays: 3, way: ServiceWay.store, card: atStore, isTaken: true },
  { days: 6, goods: 805, technician: 101, way: ServiceWay.store, card: atStore, isTaken: true },
]
export const firstServiceOrder = 701

/** A paid order of one service. */
function orderOf(goodsId: number, way: number, userId: number, isFree: boolean, mall: Mall) {
  const goods = mall.of(catalogue).find(goodsId)
  const { id: attrId, picture, label: attr, price } = mall.of(catalogue).sku(goodsId)
  const storeId = way === ServiceWay.store ? (goods.service?.storeId ?? 0) : 0
  const mchId = merchantOf(goods).id
  const cents = isFree ? 0 : price
  const line = { goodsId, attrId, picture, attr, mchId, name: goods.name, count: 1, price: cents }
  const nothingOff = { shipping: 0, couponOff: 0, scoreUsed: 0, scoreOff: 0 }
  return mall.of(orders).add({
    userId,
    mchId,
    storeId,
    userCouponIds: [],
    remark: '',
    marketingId: 0,
    price: {
      lines: [{ ...line, storeId: storeId || undefined }],
      goods: cents,
      ...nothingOff,
      total: cents,
    },
    address: way === ServiceWay.store ? undefined : mall.of(addresses).of(userId)[0],
    marketingType: storeId ? 'Store' : '',
    createdAt: mall.now(),
    paidAt: mall.now(),
  })
}

/** What has become of it since. */
function pastOf({ days, isPaid, isAccepted, isCommented, isCancelled }: Past, mall: Mall): Partial<Order> {
  const createdAt = mall.now() - days * dayMs
  return {
    createdAt,
    isExample: true,
    paidAt: isPaid === false ? 0 : createdAt + minuteMs,
    ...(isAccepted && { receivedAt: createdAt + 2 * dayMs }),
    ...(isCommented && { commentedAt: createdAt + 3 * dayMs }),
    ...(isCancelled && { cancelledAt: createdAt + 5 * minuteMs }),
  }
}

function seed(mall: Mall) {
  const book = new ServiceOrders(mall)
  const team = mall.of(technicians)
  const held = mall.of(heldServiceCards).held.find(({ no }) => no === storeCard)
  for (const [index, past] of pasts.entries()) {
    const { way = ServiceWay.home, isTaken, rejectReason, card, inDays } = past
    const technician = team.all.find(({ id }) => id === past.technician)
    const order = orderOf(past.goods, way, demoPeople.shopper.user_id, Boolean(card), mall)
    // The same at each start: samples lead to them.
    Object.assign(order, pastOf(past, mall), { id: firstServiceOrder + index })
    let moment = ''
    let servedAt: number | undefined
    if (technician && inDays !== undefined) {
      const day = team
        .diaryOf(technician, minutesOfOrder(order, mall))
        .filter(({ is_reserve }) => is_reserve)[inDays]
      const slot = day?.time_list.findLast(({ is_reserve }) => is_reserve)
      moment = day && slot ? `${day.date} ${slot.time}` : ''
      if (moment) team.book(technician, moment, minutesOfOrder(order, mall))
    } else if (!rejectReason) {
      servedAt = order.createdAt + dayMs
      moment = `${timeText(servedAt).slice(0, 10)} 10:00`
    }
    const use = card?.storeId ? { ...card, held } : card
    book.add({ order, way, technician, moment, isTaken, rejectReason, card: use, servedAt })
  }
  book.all.sort((a, b) => b.order.createdAt - a.order.createdAt)
  return book
}

export const serviceOrders = slice(seed)
