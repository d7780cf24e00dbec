/*
 * Answers both sides of the service cards: customers list, buy, redeem and look at cards, and a
 * store accepts bookings and writes off uses. Customer replies are built from heldServiceCards by
 * soldCard and heldCard. The store's replies start from bookingsOf, which narrows the service
 * orders by the caller, and go through bookingRow or writeOffOf. A booking has to be accepted
 * before its code can be written off, and writing off lowers the count on the same held card that
 * the customer sees.
 */
import { ServiceStatus, ServiceWay } from '@/modules/booking/orderApi'
import { cardCodeApi, type SecondaryCardWriteOff } from '@/editions/serviceCards/writeOff'
import {
  HeldStatus,
  secondaryCardApi,
  storeBookingApi,
  type HeldServiceCard,
  type ServiceCardOnSale,
  type StoreBooking,
} from '@/routes/customAddons/SecondaryCard/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayText, minuteMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { mallConfig } from '../../stock/config'
import { bills } from '../../stock/money/bills'
import {
  heldServiceCards,
  type HeldServiceCard as Held,
  type SoldServiceCard,
} from '../../stock/money/serviceCards'
import { firstServiceOrder, serviceOrders, type ServiceBooking } from '../../stock/orders/serviceOrders'
import { writeOffs } from '../../stock/orders/writeOffs'
import { people } from '../../stock/people/people'
import { staff } from '../../stock/people/staff'
import { storeRow } from '../../stock/shops/storeReplies'
import { openingHours, stores } from '../../stock/shops/stores'

const folder = '/customAddons/SecondaryCard'
/**
 * Goes into the addresses of the two booking pages, under the same two keys that the heldCard
 * answer sends.
 */
const booked = { secondary_card_id: 1, order_no: 'SC1' }
const atStore = { staff: 'store' } as const
sample(`${folder}/cardList`)
sample(`${folder}/cardDetail`, { id: 1 })
sample(`${folder}/myCardList`, {}, { title: '次卡' })
sample(`${folder}/myCardDetail`, { id: 1 })
sample(`${folder}/myCardDetail`, { id: 2 })
sample(`${folder}/exchange`)
sample(`${folder}/storeList`, booked)
sample(`${folder}/serviceType`, booked)
sample(`${folder}/storeOrder/list`, {}, atStore)
sample(`${folder}/storeOrder/detail`, { id: firstServiceOrder + 12 }, atStore)
sample(`${folder}/writeoffDetail`, { clerk_code: `21000${firstServiceOrder + 13}` }, atStore)
sample(`${folder}/writeoffDetail`, { id: firstServiceOrder + 14 }, atStore)

// --- cards on sale ---

/** Some come without a look of their own. */
const faceOf = ({ id, name }: SoldServiceCard) => ({
  id,
  name,
  ...(id % 2 && { background_type: 0, background: '/addons/ScoreSecondaryCard/background3.png' }),
})
const servicesOf = ({ services }: SoldServiceCard) =>
  services.map(({ name, count, cents }) => ({
    service_title: name,
    service_num: count,
    service_original_price: priceText(cents),
  }))
/**
 * The list price is left out when a card has none or it is 0, so that no empty price is sent.
 * Sales are made up from the id: card 2 shows 38.
 */
const soldCard = (card: SoldServiceCard): ServiceCardOnSale => ({
  ...faceOf(card),
  price: priceText(card.cents),
  ...(card.listCents && { original_price: priceText(card.listCents) }),
  expire_type: 1,
  expire_day: card.days,
  total_sales: 36 + card.id,
  virtual_sales: 0,
  is_on_sales: card.isOnSale ? 1 : 0,
  rule: '可到店使用，也可预约上门\n预约后不足 24 小时取消，扣除 1 次',
})

answer(secondaryCardApi.cards, ({ name = '', ...page }, visit) =>
  paged(
    visit
      .of(heldServiceCards)
      .onSale.filter((card) => card.name.includes(name))
      .map(soldCard),
    page,
  ),
)
answer(secondaryCardApi.card, ({ id }, visit) => {
  const card = visit.of(heldServiceCards).find(id)
  return { ...soldCard(card), service: servicesOf(card) }
})
// The bill gets the price and a callback that gives the card to this user; the reply names only
// the bill.
answer(secondaryCardApi.order, ({ id }, visit) => {
  const { user_id } = visit.user
  const cards = visit.of(heldServiceCards)
  const card = cards.find(id)
  const bill = visit.of(bills).open(user_id, card.cents, () => void cards.give(card, user_id))
  return { trade_id: bill.id, trade_no: bill.no }
})
answer(secondaryCardApi.exchange, ({ code }, visit) => {
  // Runs before the success text is set, so a code that makes it throw leaves no such text behind.
  visit.of(heldServiceCards).exchange(code, visit.user.user_id)
  visit.msg = '兑换成功'
  return null
})

// --- cards that somebody holds ---

function statusOf({ isStopped, left, endsAt }: Held, { now }: Visit) {
  // The order of the checks decides which state wins: stopped comes before used up, and used up
  // before expired. A card with 0 left that ended yesterday is therefore invalid. One that ends
  // exactly now is still usable.
  if (isStopped) return HeldStatus.stopped
  if (left < 1) return HeldStatus.invalid
  return endsAt < now ? HeldStatus.expired : HeldStatus.usable
}
const heldCard = (held: Held, visit: Visit): HeldServiceCard => ({
  id: held.id,
  card: faceOf(held.card),
  card_no: held.no,
  num: held.left,
  begin_at: dayText(held.boughtAt),
  end_at: dayText(held.endsAt),
  end_time_u: Math.floor(held.endsAt / 1000),
  order_status: statusOf(held, visit),
})

// The asked status is turned into a number because the comparison is strict and would fail on
// text. The filter needs the status that heldCard works out, so it follows the mapping.
answer(secondaryCardApi.held, ({ order_status, ...page }, visit) =>
  paged(
    visit
      .of(heldServiceCards)
      .of(visit)
      .map((held) => heldCard(held, visit))
      .filter((held) => held.order_status === Number(order_status)),
    page,
  ),
)
// Expiry and terms come from the sold form of the card. Its id and number go out twice, the second
// time as secondary_card_id and order_no.
answer(secondaryCardApi.heldCard, ({ id }, visit) => {
  const held = visit.of(heldServiceCards).own(id, visit)
  const { expire_type, expire_day, rule } = soldCard(held.card)
  return {
    ...heldCard(held, visit),
    expire_type,
    expire_day,
    rule,
    service: servicesOf(held.card),
    secondary_card_id: held.id,
    order_no: held.no,
  }
})
answer(secondaryCardApi.stores, ({ longitude, latitude, ...page }, visit) =>
  paged(
    visit.of(stores).map((store) => {
      // The visitor's coordinates are handed on for the distance, but the rows keep the order of
      // the stock and are not sorted by it.
      const { store_name, logo_img, distance, sales_volume } = storeRow(store, { longitude, latitude }, visit)
      return {
        id: store.id,
        store_name,
        logo_img,
        distance,
        sales_volume,
        praise: store.praise,
        address: store.address,
        latitude: store.latitude,
        longitude: store.longitude,
        ...openingHours,
        shop_mobile: '0571-8600 1200',
      }
    }),
    page,
  ),
)

// --- the store's side ---

const texts = {
  order_status_text: {
    [ServiceStatus.paid]: '待接单',
    [ServiceStatus.booked]: '待服务',
    [ServiceStatus.served]: '待验收',
    [ServiceStatus.accepted]: '已完成',
    [ServiceStatus.cancelled]: '已取消',
  },
}
/**
 * Each lookup on the store's side starts here, so the narrowing by caller holds for the list, the
 * details and the codes alike.
 */
const bookingsOf = (visit: Visit) => visit.of(serviceOrders).withCardsOf(staff.store.caller(visit).id)
/**
 * The id may come as text from a page address, hence Number. Callers use the result without a
 * check and so rely on refuse not returning.
 */
const bookingOf = (id: number | string, visit: Visit) =>
  bookingsOf(visit).find(({ order }) => order.id === Number(id)) ?? refuse('订单不存在')
const holderOf = ({ order }: ServiceBooking, visit: Visit) =>
  visit.of(people).byId(order.userId) ?? refuse('订单不存在')
const wayOf = ({ way }: ServiceBooking) => (way === ServiceWay.store ? '到店服务' : '上门服务')

/**
 * Shared by the list and the detail, so both show a booking alike. A booking without a moment
 * leaves out reserve_date_time.
 */
function bookingRow(booking: ServiceBooking, visit: Visit): StoreBooking {
  const { mall_name, basic } = visit.of(mallConfig)
  return {
    id: booking.order.id,
    status: visit.of(serviceOrders).statusOf(booking),
    mall_name,
    mall_logo: basic?.logo,
    service_type_text: wayOf(booking),
    ...(booking.moment && { reserve_date_time: booking.moment }),
    detail: booking.order.price.lines.map(({ name, picture, attr, count }) => ({
      goods_name: name,
      pic_url: picture,
      attr,
      num: count,
    })),
  }
}

answer(storeBookingApi.list, ({ order_status, ...page }, visit) => {
  // Rows are built before filtering because the status to compare is worked out in bookingRow. An
  // order_status of 999 admits every row, as it always finds itself in the pair; another value
  // admits only rows of that status.
  const rows = bookingsOf(visit).map((booking) => bookingRow(booking, visit))
  return {
    ...paged(
      rows.filter(({ status }) => [999, status].includes(order_status)),
      page,
    ),
    ...texts,
  }
})
// Name and mobile each fall back to the card holder's own when the order has no address, and the
// address key is then missing.
answer(storeBookingApi.detail, ({ id }, visit) => {
  const booking = bookingOf(id, visit)
  const { order } = booking
  const { nickname, mobile } = holderOf(booking, visit)
  return {
    ...bookingRow(booking, visit),
    ...texts,
    order_no: order.no,
    created_at: timeText(order.createdAt),
    receiver_name: order.address?.name ?? nickname,
    mobile: order.address?.mobile ?? mobile,
    ...(order.address && { address: order.address.detail }),
  }
})
answer(storeBookingApi.answer, ({ id, is_accept, refuse_reason = '' }, visit) => {
  const booking = bookingOf(id, visit)
  if (is_accept) visit.of(serviceOrders).take(booking)
  else visit.of(serviceOrders).turnDown(booking, refuse_reason || refuse('请输入拒绝原因'))
  visit.msg = is_accept ? '已接单' : '已拒单'
  return null
})

/**
 * Makes the record of a write-off, before or after the service. A booking that was not made with a
 * held card is refused, since the whole secondary_card part is read from that card.
 */
function writeOffOf(booking: ServiceBooking, visit: Visit): SecondaryCardWriteOff {
  const { order, moment, servedAt, card } = booking
  const held = card?.held ?? refuse('次卡不存在')
  const { nickname, user_id, mobile } = holderOf(booking, visit)
  // Only the first line of the order is looked at, and without one the reply has no
  // reservation_service_order.
  const [line] = order.price.lines
  const minutes = 60
  // The moment is text without a zone: '2027-01-12 14:00' becomes '2027-01-12T14:00+08:00', so the
  // result does not depend on the machine's time zone. The end is 60 minutes later, cut to 16
  // characters to drop the seconds.
  const startsAt = Date.parse(`${moment.replace(' ', 'T')}+08:00`)
  // Income, clerk time and finishing time appear only once the booking was served. The income is
  // one use's share of the price, in whole cents: 19900 cents over 6 uses give 3317. The payment
  // is shown one minute after the purchase.
  return {
    order: {
      receiver_name: order.address?.name ?? nickname,
      mobile: order.address?.mobile ?? mobile,
      ...(order.address && { address: order.address.detail }),
    },
    secondary_card: {
      reservation_type: 1,
      appointment_interval_duration: minutes,
      service_type_text: wayOf(booking),
      service: servicesOf(held.card),
      secondary_card_order_no: held.no,
      created_at: timeText(held.boughtAt),
      pay_time: timeText(held.boughtAt + minuteMs),
      pay_money: priceText(held.card.cents),
      ...(servedAt && {
        service_income: priceText(Math.round(held.card.cents / held.card.uses)),
        clerk_time: timeText(servedAt),
      }),
    },
    ...(line && {
      reservation_service_order: {
        service_start_at: moment,
        service_end_at: timeText(startsAt + minutes * minuteMs).slice(0, 16),
        ...(servedAt && { finish_at: timeText(servedAt) }),
      },
    }),
    user: { nickname, id: user_id, mobile },
  }
}

/**
 * Lets through only a booking that was accepted and not yet served. The checks run from unknown
 * code to unaccepted booking to any other status, so each case gets its own message; a cancelled
 * booking falls under the last one.
 */
function waitingFor(code: string, visit: Visit) {
  const booking = bookingsOf(visit).find(({ order }) => visit.of(writeOffs).codeOf(order) === code)
  if (!booking) refuse('抱歉，没有找到该次卡预约')
  const status = visit.of(serviceOrders).statusOf(booking)
  if (status === ServiceStatus.paid) refuse('请先接单')
  if (status !== ServiceStatus.booked) refuse('该核销码已使用')
  return booking
}

// A code opens the record only while its booking waits for service, whereas the next answer finds
// a booking by id in any status, so finished ones can still be read.
answer(cardCodeApi.code, ({ clerk_code }, visit) => writeOffOf(waitingFor(clerk_code, visit), visit))
answer(storeBookingApi.record, ({ id }, visit) => writeOffOf(bookingOf(id, visit), visit))
answer(storeBookingApi.writeOff, ({ clerk_code, clerk_nums }, visit) => {
  // Checked again on the write-off itself, as the status may have changed since the code was
  // looked up.
  const booking = waitingFor(clerk_code, visit)
  // One use was taken when the time was booked.
  const further = clerk_nums - 1
  // With 2 uses left, a clerk_nums of 3 makes further 2 and passes, while 4 is refused. A
  // clerk_nums of 0 makes it -1 and is refused too.
  const held = booking.card?.held
  if (!held || further < 0 || further > held.left) refuse('核销次数超过剩余次数')
  // Changes the stock's own object, so it must stay below the checks: a refused request then costs
  // no use.
  held.left -= further
  visit.of(serviceOrders).serve(booking)
  visit.msg = '核销成功'
  return { id: booking.order.id }
})
