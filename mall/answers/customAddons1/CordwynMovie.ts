import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { filmApi } from '@/routes/customAddons1/Movie/api'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { orderBook } from '../../stock/orders/orderBook'

const statusTexts: Record<number, string> = {
  [FilmOrderStatus.unpaid]: '待付款',
  [FilmOrderStatus.ticketing]: '出票中',
  [FilmOrderStatus.ticketed]: '已出票',
  [FilmOrderStatus.done]: '已完成',
  [FilmOrderStatus.cancelled]: '已取消',
  [FilmOrderStatus.refunded]: '已退款',
}

interface Tickets {
  film: string
  cinema: string
  seats: string
  /** Paid by the buying card. */
  cardCents?: number
}

const seatsIn = (seats: string) => seats.split(' ').length
const centsOf = ({ seats, cardCents = 0 }: Tickets) => seatsIn(seats) * 4990 - cardCents

const filmOrders = orderBook<Tickets>({
  seed: () => [
    { film: '山茶花开时', cinema: '湖滨影城', seats: '5排8座 5排9座', status: FilmOrderStatus.unpaid },
    { film: '长夜行船', cinema: '运河国际影城', seats: '7排3座', status: FilmOrderStatus.ticketed },
    { film: '候鸟来信', cinema: '湖滨影城', seats: '3排6座 3排7座', status: FilmOrderStatus.done },
    { film: '云上的村庄', cinema: '城西影城', seats: '6排1座', status: FilmOrderStatus.refunded },
  ],
  cents: centsOf,
  states: {
    unpaid: FilmOrderStatus.unpaid,
    paid: FilmOrderStatus.ticketing,
    closed: FilmOrderStatus.cancelled,
  },
})

const all = -999

answer(filmOrderApi.list, ({ order_status, ...page }, visit) => {
  const found = visit.of(filmOrders).list(visit, Number(order_status) === all ? undefined : order_status)
  return paged(
    found.map((order) => ({
      id: order.id,
      order_sub_title: order.cinema,
      status: order.status,
      status_text: statusTexts[order.status] ?? '',
      is_pay: order.paidAt ? 1 : 0,
      order_pic_url: `/static/icon/film${order.id}.svg`,
      order_title: order.film,
      order_desc: order.seats,
      total_pay_price: priceText(centsOf(order)),
    })),
    page,
  )
})

answer(filmOrderApi.cancel, ({ id }, visit) => visit.of(filmOrders).cancel(id, visit))
answer(filmOrderApi.pay, ({ id }, visit) => ({ ...visit.of(filmOrders).bill(id, visit), order_ids: [id] }))

answer(filmApi.cities, () => ({
  list: [
    { cityCode: '330100', cityName: '杭州市' },
    { cityCode: '310100', cityName: '上海市' },
  ],
}))

const showings: Record<string, Pick<Tickets, 'film' | 'cinema'> | undefined> = {
  1: { film: '长夜行船', cinema: '运河国际影城' },
  2: { film: '山茶花开时', cinema: '湖滨影城' },
}
const onCard = 1000

function ticketsFor({
  showId,
  seatIds: seats,
  is_use_buying_card: isUsed,
}: QueryOf<typeof filmApi.order.check>) {
  const showing = showings[showId] ?? refuse('场次不存在')
  return { ...showing, seats, cardCents: Number(isUsed) ? onCard : 0 }
}

answer(filmApi.order.check, (chosen, { user }) => {
  const tickets = ticketsFor(chosen)
  const { film, cinema, seats, cardCents } = tickets
  const price = priceText(centsOf({ ...tickets, cardCents: 0 }))
  const card = { name: '购物卡', is_use: cardCents ? 1 : 0, extra: [`可抵扣${priceText(onCard)}元`] }
  return {
    errCode: 0,
    mobile: user.mobile,
    data: {
      orderPicUrl: `/static/icon/film${chosen.showId}.svg`,
      orderTitle: film,
      orderSubTitle: cinema,
      orderDesc: seats,
      quantity: seatsIn(seats),
      sysTotalOriginAmount: price,
      totalPayAmount: price,
      deduct: { buying_card: card },
      sysTotalSaleAmount: priceText(centsOf(tickets)),
    },
  }
})

answer(filmApi.order.create, (chosen, visit) => {
  const book = visit.of(filmOrders)
  const order = book.add(ticketsFor(chosen), visit)
  const transaction = { ...book.bill(order.id, visit), order_ids: [order.id] }
  return { transaction, surplus_second: book.secondsToPay(order), pay_success_page: '' }
})

const seats = { showId: 2, seatIds: '6排5座 6排6座', cinemaId: 8, movieId: 2, showTime: 1798803000 }
sample(
  '/customAddons1/Movie/order/submit',
  { ...seats, regionName: '上城区', regionCode: '330102' },
  { title: '电影购票' },
)
