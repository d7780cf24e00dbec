import { OrderStatus } from '@/utils/api/records/order'
import { refuse, slice, type Mall } from '../../engine'
import { orders, type Order } from '../orders/orders'
import { writeOffs } from '../orders/writeOffs'
import { clinicOrders, firstClinicOrder } from './clinicOrders'
import { papers } from './papers'
import { reservationCode, reservations, visited, type BookedExamination } from './reservations'
import type { ClinicWorker } from './team'

export type Ticket = { order: Order } | { reservation: BookedExamination }

export type ClinicWriteOff = Ticket & { id: number; clinicId: number; clerk: string; at: number }

/** An order that waits at the first clinic for whoever has paid it. */
const collectedOrder = firstClinicOrder + 20

/** What the clinics' staff have written off, the newest first. */
class ClinicClerks {
  readonly all: ClinicWriteOff[]

  constructor(private readonly mall: Mall) {
    const book = mall.of(orders)
    mall.of(clinicOrders)
    const paid = book.find(firstClinicOrder + 4)
    const no = paid.no.replace(String(paid.id), String(collectedOrder))
    book.add({ ...paid, id: collectedOrder, no, isPickup: true, isExample: true })
    mall.of(papers).orders.set(collectedOrder, { clinicId: 1 })
    this.all = mall
      .of(reservations)
      .all.filter(({ status }) => status === visited)
      .map((reservation) => ({
        id: reservation.id,
        reservation,
        clinicId: reservation.clinicId,
        clerk: '沈知夏',
        at: reservation.changedAt,
      }))
      .sort((one, other) => other.at - one.at)
  }

  /** What a code stands for, where it belongs to the clinic. */
  ticket(code: string, clinicId: number): Ticket {
    const reservation = this.mall
      .of(reservations)
      .all.find((one) => one.clinicId === clinicId && String(reservationCode(one)) === code)
    if (reservation) return { reservation }
    const order = this.mall
      .of(clinicOrders)
      .ofClinic(clinicId)
      .find((one) => one.isPickup && this.mall.of(writeOffs).codeOf(one) === code)
    return order ? { order } : refuse('没有找到该核销码')
  }

  statusOf(order: Order) {
    const status = this.mall.of(orders).statusOf(order)
    return status === OrderStatus.paid ? OrderStatus.awaitingPickup : status
  }

  write(code: string, { clinicId, name: clerk }: ClinicWorker) {
    const ticket = this.ticket(code, clinicId)
    if ('reservation' in ticket) this.mall.of(reservations).end(ticket.reservation, visited)
    else {
      if (this.statusOf(ticket.order) !== OrderStatus.awaitingPickup) refuse('该订单已核销或尚未付款')
      ticket.order.receivedAt = this.mall.now()
    }
    this.all.unshift({ ...ticket, id: this.mall.nextId(), clinicId, clerk, at: this.mall.now() })
  }

  find(id: number | string) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('核销记录不存在')
  }
}

export const clinicClerks = slice((mall) => new ClinicClerks(mall))
