import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { filmApi, SeatState, type FilmTicket, type Seat } from '@/routes/customAddons1/Movie/api'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { dayMs, midnightOf, priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import {
  cinemaById,
  filmById,
  posterOf,
  seatsOf,
  showingById,
  showingsOf,
  type StockShowing,
} from '../../../stock/films'
import { orderBook, type Booked } from '../../../stock/orders/orderBook'

const { unpaid, ticketing, ticketed, done, cancelled, paymentFailed, refunded, returned } = FilmOrderStatus

const statuses: Record<number, { text: string; blankTip?: string }> = {
  [unpaid]: { text: '待付款', blankTip: '付款后即可出票' },
  [ticketing]: { text: '出票中', blankTip: '正在出票，请稍候' },
  [ticketed]: { text: '已出票' },
  [done]: { text: '已完成' },
  [cancelled]: { text: '已取消', blankTip: '订单已取消' },
  [paymentFailed]: { text: '支付失败', blankTip: '付款未成功，请重新付款' },
  [refunded]: { text: '已退款', blankTip: '出票失败，票款已退回' },
  [returned]: { text: '已退单' },
}

interface Tickets {
  show: StockShowing
  seats: Seat[]
  /** Paid by the buying card. */
  cardCents?: number
}

const fullPrice = ({ seats }: Tickets) => seats.reduce((sum, { Price }) => sum + readCents(Price), 0)
const centsOf = (tickets: Tickets) => fullPrice(tickets) - (tickets.cardCents ?? 0)
const seatNames = ({ seats }: Tickets) => seats.map(({ SeatNo }) => SeatNo).join(' ')
const describe = (tickets: Tickets) =>
  `${timeText(tickets.show.startsAt).slice(5, 16)} ${tickets.show.hallName} ${seatNames(tickets)}`

const seatsBy = (codes: string) => {
  const wanted = codes.split(',')
  return seatsOf([]).filter(({ SeatCode }) => wanted.includes(SeatCode))
}

const filmOrders = orderBook<Tickets>({
  seed(mall) {
    const bought = (cinemaId: string, movieId: string, day: number, codes: string, status: number) => {
      const [cinema, film] = [cinemaById(cinemaId), filmById(movieId)]
      const morning = midnightOf(mall.now()) + day * dayMs
      const show = cinema && film && showingsOf(cinema, film, morning)[0]?.shows[2]
      return show ? [{ show, seats: seatsBy(codes), status }] : []
    }
    return [
      ...bought('1', '2', 1, '5_8,5_9', unpaid),
      ...bought('2', '1', 1, '7_1,7_9,7_10', ticketed),
      ...bought('1', '3', -4, '3_8,3_9', done),
      ...bought('3', '4', -6, '6_1', refunded),
      ...bought('3', '2', -9, '8_3', returned),
      ...bought('2', '3', -11, '1_2', cancelled),
    ]
  },
  cents: centsOf,
  states: { unpaid, paid: ticketing, closed: cancelled },
  paid: (order, mall) => mall.review(() => (order.status = ticketed)),
})

const held: number[] = [unpaid, ticketing, ticketed, done]

/** The hall of a showing as it is sold by now. */
function seatsLeft({ showId, startsAt }: StockShowing, visit: Visit) {
  const sold = visit
    .of(filmOrders)
    .all.filter(
      ({ show, status }) => show.showId === showId && show.startsAt === startsAt && held.includes(status),
    )
  return seatsOf(sold.flatMap(({ seats }) => seats.map(({ SeatCode }) => SeatCode)))
}

const showingOf = (showId: string, { now }: Visit) => showingById(showId, now) ?? refuse('场次已停止售票')

answer(filmApi.seats, ({ showId }, visit) => {
  const show = showingOf(showId, visit)
  const { cinema, film, hallName, startsAt, versionType } = show
  return {
    cinemaId: cinema.cinemaId,
    movieId: film.movieId,
    movieName: film.name,
    hallName,
    showTime: startsAt / 1000,
    showVersionType: versionType,
    max: 6,
    seatList: seatsLeft(show, visit),
  }
})

const onCard = 1000

function ticketsFor(
  { showId, seatIds, is_use_buying_card }: QueryOf<typeof filmApi.order.check>,
  visit: Visit,
) {
  const show = showingOf(showId, visit)
  const codes = seatIds.split(',')
  const seats = seatsLeft(show, visit).filter(({ SeatCode }) => codes.includes(SeatCode))
  const isFree = seats.length === codes.length && seats.every(({ Status }) => Status === SeatState.free)
  return { show, seats, isFree, cardCents: is_use_buying_card ? onCard : 0 }
}

answer(filmApi.order.check, (chosen, visit) => {
  const { mobile } = visit.user
  const { isFree, ...tickets } = ticketsFor(chosen, visit)
  if (!isFree) return { errCode: 7, errMessage: '座位已售出，请重新选座' }
  const { film, cinema } = tickets.show
  const price = priceText(fullPrice(tickets))
  const card = {
    name: '购物卡',
    is_use: tickets.cardCents ? 1 : 0,
    extra: [`可抵扣${priceText(onCard)}元`],
  }
  return {
    errCode: 0,
    mobile,
    data: {
      orderPicUrl: posterOf(film.movieId),
      orderTitle: film.name,
      orderSubTitle: cinema.cinemaName,
      orderDesc: describe(tickets),
      quantity: tickets.seats.length,
      sysTotalOriginAmount: price,
      totalPayAmount: price,
      deduct: { buying_card: card },
      sysTotalSaleAmount: priceText(centsOf(tickets)),
    },
  }
})

answer(filmApi.order.create, (chosen, visit) => {
  const { isFree, ...tickets } = ticketsFor(chosen, visit)
  if (!isFree) refuse('座位已售出，请重新选座')
  const book = visit.of(filmOrders)
  const order = book.add(tickets, visit)
  const transaction = { ...book.bill(order.id, visit), order_ids: [order.id] }
  return { transaction, surplus_second: book.secondsToPay(order), pay_success_page: '' }
})

const all = -999

answer(filmOrderApi.list, ({ order_status, ...page }, visit) => {
  const found = visit.of(filmOrders).list(visit, order_status === all ? undefined : order_status)
  return paged(
    found.map((order) => ({
      id: order.id,
      order_sub_title: order.show.cinema.cinemaName,
      status: order.status,
      status_text: statuses[order.status]?.text ?? '',
      is_pay: order.paidAt ? 1 : 0,
      order_pic_url: posterOf(order.show.film.movieId),
      order_title: order.show.film.name,
      order_desc: describe(order),
      total_pay_price: priceText(centsOf(order)),
    })),
    page,
  )
})

answer(filmOrderApi.cancel, ({ id }, visit) => visit.of(filmOrders).cancel(id, visit))
answer(filmOrderApi.pay, ({ id }, visit) => ({ ...visit.of(filmOrders).bill(id, visit), order_ids: [id] }))

/** Every second cinema asks for a further code. */
const ticketsOf = ({ no, seats, show }: Booked<Tickets>): FilmTicket[] =>
  seats.map(({ SeatCode }, at) => ({
    ticketQrCode: `${no}|${SeatCode}`,
    ticketId: `${no.slice(-6)}${at + 1}`,
    ticketSecret: Number(show.cinema.cinemaId) % 2 ? '' : String(4827 + at * 131),
  }))

answer(filmApi.order.detail, ({ id }, visit) => {
  const order = visit.of(filmOrders).own(id, visit)
  const { show, status, seats, cardCents } = order
  const { cinema, film, versionType } = show
  const blank_tip = statuses[status]?.blankTip
  return {
    movie_id: film.movieId,
    order_sub_title: cinema.cinemaName,
    cinema_address: cinema.cinemaAddress,
    latitude: cinema.latitude,
    longitude: cinema.longitude,
    order_title: film.name,
    order_desc: describe(order),
    versionType,
    status,
    ...(blank_tip ? { blank_tip } : { tickets: ticketsOf(order) }),
    ...(cardCents && {
      marketing: { deduct: { buying_card: { name: '购物卡', money: priceText(cardCents) } } },
    }),
    total_pay_price: priceText(centsOf(order)),
    quantity: seats.length,
    mobile: visit.user.mobile,
    ...(order.paidAt && { channel_order_no: `P${order.no}` }),
    created_at: timeText(order.createdAt),
  }
})

const region = { regionCode: '330105', regionName: '拱墅区' }
sample('/customAddons1/Movie/movie_seat', { showId: '2-1-1-3', ...region })
sample('/customAddons1/Movie/order/submit', {
  showId: '2-1-1-3',
  seatIds: '6_5,6_6',
  cinemaId: 2,
  movieId: 1,
  showTime: 1798809600,
  ...region,
})
sample('/customAddons1/Movie/order/detail', { id: 2 })
