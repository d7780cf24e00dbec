import { ServiceStatus } from '@/modules/booking/orderApi'
import { formatAddress } from '@/platform/pages'
import { handleTime, readDate } from '@/utils/values/dates'
import type { ServiceOrderRecord } from './api'

export const serviceOrders = '/plugins4/Housekeeping/service_order/list'

export const orderPage = (id: number | string) =>
  formatAddress({ route: '/plugins4/Housekeeping/service_order/detail', query: { id } })

/** "2027-01-05 09:30"; nothing for an order without a time. */
export const startOf = ({ reserve_date_time }: ServiceOrderRecord) =>
  handleTime(reserve_date_time, 'YYYY-MM-DD HH:mm')

/** 1: a store serves, with people and a server of its own. */
export const pageTypeOf = ({ store_id }: ServiceOrderRecord) => (store_id ? 1 : 0)

/** Where the same service can be had again. */
export function servicePage({ store_id, detail: [line] }: ServiceOrderRecord) {
  const ofStore = store_id ? { pageType: 1, store_id } : {}
  const query = { ...ofStore, goods_id: line?.goods_id }
  return formatAddress({ route: '/plugins2/reserveService/goodsDetail', query })
}

export type ServiceAction =
  | 'cancel'
  | 'pay'
  | 'afterSales'
  | 'reserve'
  | 'reserveCode'
  | 'confirm'
  | 'rebuy'
  | 'cancelReserve'
  | 'comment'

const { unpaid, paid, booked, served, accepted } = ServiceStatus

/** What can be done with an order, in the order in which it stands there. */
export function serviceActions(order: ServiceOrderRecord): ServiceAction[] {
  const { order_status: status, can_reserve, reserve, is_comment } = order
  const isIn = (...states: number[]) => states.includes(status)
  const isBookable = isIn(paid) && can_reserve === 1 && reserve?.reserve_status === 0
  const isOfCard = order.is_secondary_card === 1
  const offered: [ServiceAction, boolean][] = [
    ['cancel', !isOfCard && isIn(unpaid)],
    ['pay', !isOfCard && isIn(unpaid)],
    ['cancelReserve', isOfCard && isIn(paid, booked)],
    ['afterSales', !isOfCard && isIn(paid, booked, served)],
    ['reserve', !isOfCard && isBookable],
    ['reserveCode', isIn(booked)],
    ['confirm', isIn(served)],
    ['rebuy', !isOfCard],
    ['comment', isIn(accepted) && is_comment !== 1],
  ]
  return offered.flatMap(([action, isOffered]) => (isOffered ? action : []))
}

/** Who cancels one use of a service card late may lose more than that. */
export function cancelQuestion({ order_status, secondary_card, reserve_date_time = '' }: ServiceOrderRecord) {
  const { reservation_cancel_type: type, reservation_cancel_deduct: uses = 0 } = secondary_card ?? {}
  const lateFrom = Number(secondary_card?.reservation_cancel_hour) * 3_600_000
  const isLate = readDate(reserve_date_time).getTime() - Date.now() < lateFrom
  return type === 2 && uses > 0 && order_status === booked && isLate
    ? `已为您的预约安排服务,如您决意取消则会被扣除${uses}次服务机会`
    : '确认取消预约吗？'
}
