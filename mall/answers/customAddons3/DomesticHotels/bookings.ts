/*
 * Takes hotel bookings from preview through order, payment and cancelling to refund, and prices
 * them from the catalogue in hotels. Preview and creation both pass through bookingOf, which
 * checks dates and free rooms, and centsOf, which does the sums, so the two agree on what a stay
 * costs. Orders live in hotelOrders, reached through the visit; free rooms are counted from that
 * book rather than stored. Lists and details turn an order into its reply with record. A refund
 * changes the order twice, once when asked for and again when the review callback runs.
 */
import {
  domesticHotelsApi,
  HotelOrderFilter,
  HotelOrderStatus,
  RefundStatus,
  type BookedPlan,
  type GuestInfo,
  type HotelOrder,
} from '@/routes/customAddons3/DomesticHotels/api'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, readCents } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { wallet } from '../../../stock/money/wallet'
import { orderBook, type Booked } from '../../../stock/orders/orderBook'
import { hotelWith, nightsIn, picturesOf, plans, rooms, rulesOf } from './hotels'

const folder = '/customAddons3/DomesticHotels'
const stay = { checkInDate: '2027-01-08', checkOutDate: '2027-01-10' }
sample(`${folder}/order/orderSubmit`, {
  params: JSON.stringify({ hotelCode: 'H1', roomCode: 'TWIN', planCode: 'FLEX', ...stay }),
})
sample(`${folder}/order/detail`, { id: 1 })
sample(`${folder}/order/detail`, { id: 2 })

/**
 * No price is kept with a stay: centsOf works it out anew each time, so a changed tariff in the
 * catalogue also changes what existing orders show and what a refund pays back. A missing refund
 * means none was ever asked for.
 */
interface Stay extends BookedPlan {
  num: number
  usesCard: boolean
  guests: GuestInfo[]
  refund?: { reason: string; status: number }
}

/**
 * The order book is told of unpaid, paid and closed but not of this status; here only a seeded
 * order carries it.
 */
const done = 2
const closed = -1
/**
 * In cents, taken off once per order however many rooms or nights it has.
 */
const onCard = 2000

/**
 * Stored orders are looked up here too, so a room, plan or hotel code dropped from the catalogue
 * makes their details, lists and refunds refuse as well.
 */
function partsOf({ hotelCode, roomCode, planCode }: BookedPlan) {
  const room = rooms.find(({ code }) => code === roomCode) ?? refuse('房间不存在')
  const plan = plans.find(({ code }) => code === planCode) ?? refuse('该价格已失效，请重新选择')
  return { hotel: hotelWith(hotelCode), room, plan }
}
/**
 * The sum called each is one room for the whole stay, not for one night. H1 with KING and FLEX for
 * two nights gives (56800 + 0 + 5000) * 2 = 123600 cents; one room with the card comes to 123600 -
 * 2000 = 121600.
 */
function centsOf(booking: Omit<Stay, 'guests'>) {
  const { hotel, room, plan } = partsOf(booking)
  const each = (hotel.cents + room.more + plan.more) * nightsIn(booking)
  const goods = each * booking.num
  return { each, goods, total: goods - (booking.usesCard ? onCard : 0) }
}

const ownGuest = { guestName: '陈小禾', cardNo: '330102199001011234', telephone: '13800000001' }
/**
 * The rest is spread last, so a seed can override the room, dates, number and guests given before
 * it.
 */
const pastStay = (hotelCode: string, planCode: string, status: number, rest: Partial<Stay> = {}) => ({
  hotelCode,
  planCode,
  roomCode: 'KING',
  num: 1,
  usesCard: false,
  guests: [ownGuest],
  status,
  ...stay,
  ...rest,
})

const hotelOrders = orderBook<Stay>({
  seed: () => [
    pastStay('H1', 'FLEX', HotelOrderStatus.unpaid, { usesCard: true }),
    pastStay('H2', 'FLEX', HotelOrderStatus.paid, {
      num: 2,
      guests: [ownGuest, { ...ownGuest, guestName: '林远' }],
    }),
    pastStay('H3', 'SAVER', HotelOrderStatus.paid, { roomCode: 'SUITE' }),
    pastStay('H4', 'FLEX', done, { checkInDate: '2026-11-20', checkOutDate: '2026-11-21' }),
    pastStay('H13', 'FLEX', HotelOrderStatus.paid, {
      refund: { reason: '行程有变', status: RefundStatus.refused },
    }),
  ],
  cents: (order) => centsOf(order).total,
  states: { unpaid: HotelOrderStatus.unpaid, paid: HotelOrderStatus.paid, closed },
})

const roomsOfKind = 8
/** Rooms of the kind that nobody has for any of these nights. */
function roomsLeft({ hotelCode, roomCode, checkInDate, checkOutDate }: BookedPlan, visit: Visit) {
  // Dates are year-first strings, so comparing them as text follows the calendar. The day of
  // leaving is free again: a stay ending on 2027-01-10 does not clash with one beginning that day.
  // The plan is not compared, because both plans sell the same rooms. With the seeded two KING
  // rooms in H2, 8 - 2 = 6 are left for those nights.
  const taken = visit
    .of(hotelOrders)
    .all.filter(
      (one) =>
        one.status !== closed &&
        one.hotelCode === hotelCode &&
        one.roomCode === roomCode &&
        one.checkInDate < checkOutDate &&
        one.checkOutDate > checkInDate,
    )
  return taken.reduce((left, { num }) => left - num, roomsOfKind)
}

function bookingOf(query: QueryOf<typeof domesticHotelsApi.toOrderPreview>, visit: Visit) {
  const { hotelCode, roomCode, planCode, checkInDate, checkOutDate } = query
  // The negated test also refuses a missing date, since comparing with undefined is false; equal
  // days are refused too.
  if (!(checkInDate < checkOutDate)) refuse('请选择入住和离店日期')
  const booking = { hotelCode, roomCode, planCode, checkInDate, checkOutDate, num: query.num }
  if (booking.num > roomsLeft(booking, visit)) refuse('房间数量不足')
  return { ...booking, usesCard: query.is_use_buying_card === 1 }
}

const deductionsOf = ({ usesCard }: Pick<Stay, 'usesCard'>) => ({
  buying_card: {
    name: '购物卡',
    money: priceText(usesCard ? onCard : 0),
    extra: [`可抵扣${priceText(onCard)}元`],
    is_use: Number(usesCard),
  },
})

// The room quantity is what is free before this booking is made, so the rooms being asked for are
// still counted in it.
answer(domesticHotelsApi.toOrderPreview, (query, visit) => {
  const booking = bookingOf(query, visit)
  const { room, plan } = partsOf(booking)
  const { each, goods, total } = centsOf(booking)
  return {
    images: picturesOf(room),
    roomName: room.name,
    policyRules: rulesOf(plan),
    settAmount: priceText(each),
    roomQuantity: roomsLeft(booking, visit),
    goods_price: priceText(goods),
    deduct: deductionsOf(booking),
    roomFaclities: ['免费无线网络', '独立卫浴', '空调', '24 小时热水'],
    total_pay_money: priceText(total),
  }
})

// bookingOf runs again here because rooms may have gone since the preview. One guest is needed for
// each room, and the price sent back must equal the goods sum before the card is taken off, not
// the total to pay. Nothing is added to the book until these checks pass.
answer(domesticHotelsApi.toCreateOrder, ({ guest_info: guests, goods_price, ...query }, visit) => {
  const booking = bookingOf(query, visit)
  if (guests.length !== booking.num) refuse('请填写每间房的住客')
  if (readCents(goods_price) !== centsOf(booking).goods) refuse('价格已变动，请重新下单')
  const book = visit.of(hotelOrders)
  const order = book.add({ ...booking, guests }, visit)
  return { transaction: { ...book.bill(order.id, visit), order_ids: [order.id], rand_rule: [] } }
})

const statusTexts: Record<number, string> = {
  [HotelOrderStatus.unpaid]: '待付款',
  [HotelOrderStatus.paid]: '待入住',
  [done]: '已完成',
  [closed]: '已取消',
}

/** Days are told by when they begin in the mall's own time. */
const seconds = (day: string) => Date.parse(`${day}T00:00:00+08:00`) / 1000

function record(order: Booked<Stay>): HotelOrder {
  const { hotel, room, plan } = partsOf(order)
  const { each, goods, total } = centsOf(order)
  return {
    id: order.id,
    order_no: order.no,
    order_status: order.status,
    order_status_text: statusTexts[order.status],
    hotel_name: hotel.name,
    room_name: room.name,
    rooms_data: {
      images: picturesOf(room),
      policyRules: rulesOf(plan),
      hotel_info: {
        hotelName: hotel.name,
        tel: hotel.tel,
        address: hotel.address,
        latitudeGd: hotel.latitude,
        longitudeGd: hotel.longitude,
      },
    },
    settAmount: priceText(each),
    num: order.num,
    checkInDate: seconds(order.checkInDate),
    checkOutDate: String(seconds(order.checkOutDate)),
    checkInDateText: order.checkInDate,
    checkOutDateText: order.checkOutDate,
    goods_price: priceText(goods),
    total_pay_money: priceText(total),
    marketing: order.usesCard ? { deduct: deductionsOf(order) } : undefined,
    is_refund: order.refund ? 1 : 0,
    push_status: plan.isFinal ? 1 : 0,
    refund: order.refund && { refund_resone: order.refund.reason, refund_status: order.refund.status },
    created_at: Math.floor(order.createdAt / 1000),
    pay_time: Math.floor(order.paidAt / 1000),
    guest_info: order.guests,
    params: { hotelCode: hotel.code },
  }
}

/**
 * A refund outranks the status, so the seeded H13 order, still paid but with its refund refused,
 * is listed under after-sales and not underway. Without a refund, finished and closed orders share
 * the done filter.
 */
function filterOf({ status, refund }: Stay & { status: number }) {
  if (refund) return HotelOrderFilter.afterSales
  if (status === HotelOrderStatus.unpaid) return HotelOrderFilter.unpaid
  return status === HotelOrderStatus.paid ? HotelOrderFilter.underway : HotelOrderFilter.done
}

answer(domesticHotelsApi.getOrderList, ({ status, keyword = '', ...page }, visit) => {
  const found = visit
    .of(hotelOrders)
    .list(visit)
    .filter((order) => order.no.includes(keyword) && (!status || filterOf(order) === status))
  return paged(found.map(record), page)
})
answer(domesticHotelsApi.getOrderDetail, ({ id }, visit) => record(visit.of(hotelOrders).own(id, visit)))
answer(domesticHotelsApi.toCancel, ({ id }, visit) => visit.of(hotelOrders).cancel(id, visit))
answer(domesticHotelsApi.toPay, ({ id }, visit) => ({
  ...visit.of(hotelOrders).bill(id, visit),
  rand_rule: [],
  pay_success_page: '',
}))

// Only a paid order on a plan that is not final can be refunded, and only once: even a refused
// request stays on the order and blocks another.
answer(domesticHotelsApi.toRefund, ({ id, refund_reason: reason }, visit) => {
  const order = visit.of(hotelOrders).own(id, visit)
  if (order.status !== HotelOrderStatus.paid || partsOf(order).plan.isFinal || order.refund)
    refuse('该订单不能申请退款')
  // The cast widens the status to a number, so the callback below can later set another one on
  // this same object.
  const refund = { reason, status: RefundStatus.underReview as number }
  order.refund = refund
  // Until this callback runs the order stays paid and keeps its rooms; closing it makes roomsLeft
  // stop counting them. The wallet gets the total, so the card's 2000 cents are not paid out as
  // balance.
  visit.mall.review(() => {
    refund.status = RefundStatus.refunded
    order.status = closed
    visit.of(wallet).credit(order.userId, 'balance', centsOf(order).total, '酒店退款', { kind: 'refund' })
  })
  visit.msg = ''
  return null
})
