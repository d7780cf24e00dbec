import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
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
}

const centsOf = ({ seats }: Tickets) => seats.split(' ').length * 4990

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
