import {
  domesticHotelsApi,
  HotelOrderFilter,
  HotelOrderStatus,
  RefundStatus,
  SortType,
} from '@/routes/customAddons3/DomesticHotels/api'
import type { BookedPlan, GuestInfo, HotelOrder } from '@/routes/customAddons3/DomesticHotels/api'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse } from '../../engine'
import type { Visit } from '../../engine'
import { metresBetween } from '../../engine/distance'
import { dayMs, priceText, readCents } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { wallet } from '../../stock/money/wallet'
import { orderBook } from '../../stock/orders/orderBook'
import type { Booked } from '../../stock/orders/orderBook'

const folder = '/customAddons3/DomesticHotels'
const stay = { checkInDate: '2027-01-08', checkOutDate: '2027-01-10' }
sample(`${folder}/index`, {}, { title: '酒店预订' })
sample(`${folder}/hotelsDetail`, { hotelCode: 'H1', distince: 1.2 })
sample(`${folder}/hotelsDetail`, { hotelCode: 'H13' })
sample(`${folder}/order/orderSubmit`, {
  params: JSON.stringify({ hotelCode: 'H1', roomCode: 'TWIN', planCode: 'B2', ...stay }),
})
sample(`${folder}/order/detail`, { id: 1 })
sample(`${folder}/order/detail`, { id: 2 })

// --- hotels and their rooms ---

type HotelLine = [
  name: string,
  street: string,
  latitude: number,
  longitude: number,
  points: number,
  /** What its plainest room costs a night. */
  yuan: number,
]

const cities: Record<string, { code: string; hotels: HotelLine[] }> = {
  杭州市: {
    code: '330100',
    hotels: [
      ['湖山居酒店', '上城区南山路 88 号', 30.2405, 120.1532, 4.8, 568],
      ['文三路云栖酒店', '西湖区文三路 396 号', 30.2786, 120.1311, 4.6, 329],
      ['武林门静安酒店', '拱墅区环城北路 62 号', 30.2772, 120.1598, 4.5, 388],
      ['西溪听芦民宿', '西湖区天目山路 520 号', 30.2699, 120.0652, 4.9, 460],
      ['河坊街清和客栈', '上城区河坊街 96 号', 30.2412, 120.1681, 4.4, 268],
      ['钱江新城观澜酒店', '上城区解放东路 33 号', 30.2455, 120.2118, 4.7, 628],
      ['东站便捷酒店', '上城区天城路 18 号', 30.2902, 120.2099, 4.1, 199],
      ['星光江畔酒店', '滨江区江南大道 260 号', 30.2101, 120.2033, 4.5, 358],
      ['未来科技城青年酒店', '余杭区文一西路 1008 号', 30.2811, 120.0187, 4.3, 239],
      ['临平山房', '临平区迎宾路 488 号', 30.4202, 120.2994, 4.6, 299],
      ['黄龙商务酒店', '西湖区黄龙路 5 号', 30.2683, 120.1305, 4.2, 318],
      ['运河里酒店', '拱墅区小河路 458 号', 30.3162, 120.1369, 4.7, 418],
    ],
  },
  南京市: {
    code: '320100',
    hotels: [
      ['秦淮灯影酒店', '秦淮区贡院街 136 号', 32.0208, 118.789, 4.7, 438],
      ['玄武湖畔酒店', '玄武区龙蟠路 77 号', 32.0801, 118.801, 4.5, 366],
    ],
  },
}

const hotels = Object.entries(cities)
  .flatMap(([city, { code, hotels: lines }]) => lines.map((line) => ({ city, cityCode: code, line })))
  .map(({ city, cityCode, line: [name, street, latitude, longitude, points, yuan] }, index) => ({
    code: `H${index + 1}`,
    cityCode,
    name,
    address: city + street,
    latitude,
    longitude,
    points,
    cents: yuan * 100,
    // Two lines where the house is large.
    tel: yuan > 400 ? `0571-8800${1100 + index}/13800001${100 + index}` : `0571-8800${1100 + index}`,
  }))
type Hotel = (typeof hotels)[number]

const rooms = [
  { code: 'KING', name: '雅致大床房', bed: '大床', more: 0, picture: 'bedroom-2' },
  { code: 'TWIN', name: '舒适双床房', bed: '双床', more: 4000, picture: 'bedroom-3' },
  { code: 'SUITE', name: '家庭套房', bed: '多床', more: 26_000, picture: '' },
]
const breakfasts = { B4: '无早餐', B2: '含双早' }
const plans = [
  { code: 'B4', more: 0, rules: ['不含早餐', '不可取消'], isFinal: true },
  { code: 'B2', more: 5000, rules: ['含双早', '入住前可免费取消'], isFinal: false },
]
const roomsOfKind = 8

const hotelWith = (code: string) => hotels.find((hotel) => hotel.code === code) ?? refuse('酒店不存在')
const urlsOf = ({ name }: Hotel) => [
  { url: `/static/store/${name}.svg` },
  { url: '/static/room/bedroom-2.svg' },
  { url: '/static/room/living-1.svg' },
]
const picturesOf = ({ picture }: (typeof rooms)[number]) => (picture ? [`/static/room/${picture}.svg`] : [])
const rulesOf = ({ rules }: (typeof plans)[number]) => rules.map((desc) => ({ desc }))

/** Without days a night is told. */
function nightsIn({ checkInDate, checkOutDate }: Pick<BookedPlan, 'checkInDate' | 'checkOutDate'>) {
  return (Date.parse(checkOutDate) - Date.parse(checkInDate)) / dayMs || 1
}

answer(domesticHotelsApi.getCityCode, ({ city }) => ({
  cityCode: cities[city]?.code ?? refuse('该城市暂未开通酒店预订'),
}))

answer(domesticHotelsApi.getHotelsList, ({ cityCode, keyword, sortType, page, row, ...query }) => {
  const here = { latitude: Number(query.latitude), longitude: Number(query.longitude) }
  const found = hotels
    .filter((hotel) => (!cityCode || hotel.cityCode === String(cityCode)) && hotel.name.includes(keyword))
    .map((hotel) => ({ hotel, metres: here.latitude ? metresBetween(hotel, here) : 0 }))
    .sort((one, other) => {
      if (sortType === SortType.rating) return other.hotel.points - one.hotel.points
      return sortType === SortType.price ? one.hotel.cents - other.hotel.cents : one.metres - other.metres
    })
  return paged(
    found.map(({ hotel, metres }) => ({
      hotelCode: hotel.code,
      hotelName: hotel.name,
      address: hotel.address,
      commentPoint: hotel.points,
      distince: metres ? (metres / 1000).toFixed(1) : undefined,
      minPrice: priceText(hotel.cents),
      images: urlsOf(hotel),
      latitude: String(hotel.latitude),
      longitude: String(hotel.longitude),
    })),
    { page, limit: row },
  )
})

answer(
  domesticHotelsApi.getHotelsDetail,
  ({ hotelCode, bedType, breakfast, minPrice, maxPrice, ...days }) => {
    const hotel = hotelWith(hotelCode)
    // Small houses name their breakfasts in a list, by whose places they are asked for.
    const isListed = hotel.cents < 40_000
    const codes = Object.keys(breakfasts)
    const wanted = isListed && breakfast ? codes[Number(breakfast)] : breakfast
    const found = rooms
      .filter(({ bed }) => !bedType || bed === bedType)
      .flatMap((room) => plans.map((plan) => ({ room, plan, cents: hotel.cents + room.more + plan.more })))
      .filter(
        ({ plan, cents }) =>
          (!wanted || plan.code === wanted) &&
          cents >= readCents(minPrice || 0) &&
          cents <= (maxPrice ? readCents(maxPrice) : Infinity),
      )
    return {
      hotelCode,
      hotelName: hotel.name,
      tel: hotel.tel,
      address: hotel.address,
      latitudeGd: String(hotel.latitude),
      longitudeGd: hotel.longitude,
      shortDesc: `<p>${hotel.name}临近地铁站，步行可达商圈与公园。</p><p>全部客房配有独立卫浴、空调与高速无线网络；前台二十四小时有人，可寄存行李、代订车票。</p><p>入住时间 14:00 以后，离店时间 12:00 以前。</p>`,
      images: urlsOf(hotel),
      bedType: rooms.map(({ bed }) => bed),
      breakfastType: isListed ? Object.values(breakfasts) : breakfasts,
      data: found.map(({ room, plan, cents }) => ({
        roomCode: room.code,
        planCode: plan.code,
        roomName: room.name,
        images: picturesOf(room),
        breakfast: plan.code,
        policyRules: rulesOf(plan),
        goods_price: priceText(cents * nightsIn(days)),
      })),
    }
  },
)

// --- bookings ---

interface Stay extends BookedPlan {
  num: number
  usesCard: boolean
  guests: GuestInfo[]
  refund?: { reason: string; status: number }
}

const done = 2
const closed = -1
const onCard = 2000

function partsOf({ hotelCode, roomCode, planCode }: BookedPlan) {
  const room = rooms.find(({ code }) => code === roomCode) ?? refuse('房间不存在')
  const plan = plans.find(({ code }) => code === planCode) ?? refuse('该价格已失效，请重新选择')
  return { hotel: hotelWith(hotelCode), room, plan }
}
function centsOf(booking: Omit<Stay, 'guests'>) {
  const { hotel, room, plan } = partsOf(booking)
  const each = (hotel.cents + room.more + plan.more) * nightsIn(booking)
  const goods = each * booking.num
  return { each, goods, total: goods - (booking.usesCard ? onCard : 0) }
}

const ownGuest = { guestName: '陈小禾', cardNo: '330102199001011234', telephone: '13800000001' }
const pastStay = (hotelCode: string, planCode: string, status: number, rest: Partial<Stay> = {}) => ({
  ...{ hotelCode, planCode, roomCode: 'KING', num: 1, usesCard: false, guests: [ownGuest], status, ...stay },
  ...rest,
})

const hotelOrders = orderBook<Stay>({
  seed: () => [
    pastStay('H1', 'B2', HotelOrderStatus.unpaid, { usesCard: true }),
    pastStay('H2', 'B2', HotelOrderStatus.paid, {
      num: 2,
      guests: [ownGuest, { ...ownGuest, guestName: '林远' }],
    }),
    pastStay('H3', 'B4', HotelOrderStatus.paid, { roomCode: 'SUITE' }),
    pastStay('H4', 'B2', done, { checkInDate: '2026-11-20', checkOutDate: '2026-11-21' }),
    pastStay('H13', 'B2', HotelOrderStatus.paid, {
      refund: { reason: '行程有变', status: RefundStatus.refused },
    }),
  ],
  cents: (order) => centsOf(order).total,
  states: { unpaid: HotelOrderStatus.unpaid, paid: HotelOrderStatus.paid, closed },
})

/** Rooms of the kind that nobody has for any of these nights. */
function roomsLeft({ hotelCode, roomCode, checkInDate, checkOutDate }: BookedPlan, visit: Visit) {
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
  if (!(checkInDate < checkOutDate)) refuse('请选择入住和离店日期')
  const booking = { hotelCode, roomCode, planCode, checkInDate, checkOutDate, num: Number(query.num) }
  if (booking.num > roomsLeft(booking, visit)) refuse('房间数量不足')
  return { ...booking, usesCard: Number(query.is_use_buying_card) === 1 }
}

const deductionsOf = ({ usesCard }: Pick<Stay, 'usesCard'>) => ({
  buying_card: {
    name: '购物卡',
    money: priceText(usesCard ? onCard : 0),
    extra: [`可抵扣${priceText(onCard)}元`],
    is_use: Number(usesCard),
  },
})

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

function filterOf({ status, refund }: Stay & { status: number }) {
  if (refund) return HotelOrderFilter.afterSales
  if (status === HotelOrderStatus.unpaid) return HotelOrderFilter.unpaid
  return status === HotelOrderStatus.paid ? HotelOrderFilter.underway : HotelOrderFilter.done
}

answer(domesticHotelsApi.getOrderList, ({ status, keyword = '', ...page }, visit) => {
  const found = visit
    .of(hotelOrders)
    .list(visit)
    .filter((order) => order.no.includes(keyword) && (!status || filterOf(order) === Number(status)))
  return paged(found.map(record), page)
})
answer(domesticHotelsApi.getOrderDetail, ({ id }, visit) => record(visit.of(hotelOrders).own(id, visit)))
answer(domesticHotelsApi.toCancel, ({ id }, visit) => visit.of(hotelOrders).cancel(id, visit))
answer(domesticHotelsApi.toPay, ({ id }, visit) => ({
  ...visit.of(hotelOrders).bill(id, visit),
  rand_rule: [],
  pay_success_page: '',
}))

answer(domesticHotelsApi.toRefund, ({ id, refund_reason: reason }, visit) => {
  const order = visit.of(hotelOrders).own(id, visit)
  if (order.status !== HotelOrderStatus.paid || partsOf(order).plan.isFinal || order.refund)
    refuse('该订单不能申请退款')
  const refund = { reason, status: RefundStatus.underReview as number }
  order.refund = refund
  visit.mall.review(() => {
    refund.status = RefundStatus.refunded
    order.status = closed
    visit.of(wallet).credit(order.userId, 'balance', centsOf(order).total, '酒店退款', { kind: 'refund' })
  })
  visit.msg = ''
  return null
})
