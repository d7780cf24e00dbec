/*
 * Turns score orders into the replies that buyers and shop staff get. The staff's view is put
 * together from the shared record, the prices and the line, with the buyer and their visits added.
 * Status and remaining time are worked out from the clock at each call, so a service that has run
 * out reads as done though the stored order still says it is in service.
 */
import { ScoreOrderStatus, type ScoreOrderLine, type StaffScoreOrder } from '@/editions/scoreGame/orderApi'
import type { Mall, Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { people } from '../people/people'
import { paidCents, scoreOrders, scoreStatus, timeLeft, type ScoreOrder } from './scoreOrders'

const words: Record<number, string> = {
  [ScoreOrderStatus.unpaid]: '待付款',
  [ScoreOrderStatus.waiting]: '待接单',
  [ScoreOrderStatus.returning]: '退单中',
  [ScoreOrderStatus.inService]: '服务中',
  [ScoreOrderStatus.returned]: '已退单',
  [ScoreOrderStatus.done]: '已完成',
}

/** Who serves, or on what. */
export const servedBy = ({ therapist, device, seat }: Pick<ScoreOrder, 'therapist' | 'device' | 'seat'>) => ({
  project_source_cover_pic: therapist?.avatar ?? device?.picture,
  project_source_name: therapist?.name ?? device?.name,
  device_code: seat,
})

export function scoreOrderLine(order: ScoreOrder, mall: Mall): ScoreOrderLine {
  const { project } = order
  const isRunning = scoreStatus(order, mall) === ScoreOrderStatus.inService
  // Rounded down to whole seconds: 90500 ms left gives 90. Any state but a running service gives
  // 0.
  const remaining_second = isRunning ? Math.floor(timeLeft(order, mall) / 1000) : 0
  return {
    cover_pic: project.picture,
    project_name: project.name,
    service_min: project.minutes,
    num: 1,
    remaining_second,
    ...servedBy(order),
  }
}

/** What everybody is told who has to do with an order. */
export function scoreOrderRecord(order: ScoreOrder, visit: Visit) {
  const order_status = scoreStatus(order, visit.mall)
  // Returned without ever being paid means the order was closed, not refunded, so it gets its own
  // wording.
  const isCancelled = order_status === ScoreOrderStatus.returned && !order.paidAt
  // The record depends on who asks: can_evaluate turns 0 only for those who have already rated the
  // order.
  return {
    id: order.id,
    order_no: order.no,
    order_status,
    order_status_text: isCancelled ? '已取消' : words[order_status],
    pay_money: priceText(order.card ? 0 : paidCents(order)),
    can_evaluate:
      order_status === ScoreOrderStatus.done && !order.ratedBy?.includes(visit.user.user_id) ? 1 : 0,
  }
}

export const scoreOrderPrices = ({ project, discount }: ScoreOrder) => ({
  original_goods_price: priceText(project.cents),
  discount_price: priceText(discount),
})

function buyerOf({ userId }: ScoreOrder, visit: Visit) {
  // An unknown buyer gives empty strings, so the reply keeps its shape.
  const { nickname, mobile } = visit.of(people).known(userId) ?? { nickname: '', mobile: '' }
  return { nickname, mobile }
}

/** How often the buyer has been served before. */
function visitsOf({ userId, project, shop }: ScoreOrder, visit: Visit) {
  // Shops and projects are compared as objects, so orders must share the same instances to be
  // counted together.
  const served = visit
    .of(scoreOrders)
    .all.filter((one) => one.userId === userId && one.shop === shop && one.acceptedAt !== undefined)
  return {
    to_project_num: served.filter((one) => one.project === project).length,
    to_shop_num: served.length,
  }
}

/** An order as those see it who work in its shop. */
export function staffOrder(order: ScoreOrder, visit: Visit): StaffScoreOrder {
  // The full price of the project, before the discount that pay_money takes off.
  const price = priceText(order.project.cents)
  const line = { ...scoreOrderLine(order, visit.mall), ...visitsOf(order, visit), price }
  return {
    ...scoreOrderRecord(order, visit),
    ...scoreOrderPrices(order),
    created_at: timeText(order.createdAt),
    user: buyerOf(order, visit),
    detail: [{ ...line, shop: { shop_name: order.shop.name } }],
  }
}
