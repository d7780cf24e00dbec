import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { answer, refuse, slice } from '../../engine'
import type { Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { recharges } from '../../stock/money/recharges'

const statusTexts: Record<number, string> = {
  [FilmOrderStatus.unpaid]: '待付款',
  [FilmOrderStatus.ticketing]: '出票中',
  [FilmOrderStatus.ticketed]: '已出票',
  [FilmOrderStatus.done]: '已完成',
  [FilmOrderStatus.cancelled]: '已取消',
  [FilmOrderStatus.refunded]: '已退款',
}

/** What the shopper has ordered, newest first. */
const filmOrders = slice(() =>
  [
    { film: '山茶花开时', cinema: '湖滨影城', seats: '5排8座 5排9座', status: FilmOrderStatus.unpaid },
    { film: '长夜行船', cinema: '运河国际影城', seats: '7排3座', status: FilmOrderStatus.ticketed },
    { film: '候鸟来信', cinema: '湖滨影城', seats: '3排6座 3排7座', status: FilmOrderStatus.done },
    { film: '云上的村庄', cinema: '城西影城', seats: '6排1座', status: FilmOrderStatus.refunded },
  ].map((order, index) => ({ ...order, status: order.status as number, id: index + 1 })),
)
const centsOf = ({ seats }: { seats: string }) => seats.split(' ').length * 4990

const all = -999

answer(filmOrderApi.list, ({ order_status, ...page }, visit) => {
  const found = visit.of(filmOrders).filter(({ status }) => [all, status].includes(Number(order_status)))
  return paged(
    found.map((order) => ({
      id: order.id,
      order_sub_title: order.cinema,
      status: order.status,
      status_text: statusTexts[order.status] ?? '',
      is_pay: order.status === FilmOrderStatus.unpaid ? 0 : 1,
      order_pic_url: `/static/icon/film${order.id}.svg`,
      order_title: order.film,
      order_desc: order.seats,
      total_pay_price: priceText(centsOf(order)),
    })),
    page,
  )
})

const unpaidOrder = (id: number, visit: Visit) =>
  visit.of(filmOrders).find((order) => order.id === Number(id) && order.status === FilmOrderStatus.unpaid) ??
  refuse('订单已支付或已关闭')

answer(filmOrderApi.cancel, ({ id }, visit) => {
  unpaidOrder(id, visit).status = FilmOrderStatus.cancelled
  return null
})

answer(filmOrderApi.pay, ({ id }, visit) => {
  const order = unpaidOrder(id, visit)
  const bill = visit.of(recharges).open(visit.user.user_id, centsOf(order), () => {
    order.status = FilmOrderStatus.ticketing
  })
  return { trade_no: bill.no, trade_id: bill.id, order_ids: [order.id] }
})
