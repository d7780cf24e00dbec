import { Fragment, h } from 'vue'
import RecordRow from '@/modules/records/RecordRow.vue'
import type { RecordLines } from '@/modules/records/types'
import { defineWriteOffDetail } from '@/modules/writeOff/defineWriteOffDetail'
import { pickupOrder } from '@/modules/writeOff/pickupOrder'
import { OrderStatus } from '@/utils/api/records/order'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import { IdCardMask } from '../../IdCardMask'
import { bookingTime, ReservationStatus, visitText } from '../../reservations'
import { officePage } from '../officePage'
import { ClerkKind, clinicClerkApi, type BookedTicket, type ClerkTicket } from './api'
import { clerkItem } from './clerkItem'

const orderEnds: Record<number, string | undefined> = {
  [OrderStatus.unpaid]: '订单未付款',
  [OrderStatus.cancelled]: '订单已取消',
  [OrderStatus.closed]: '订单已关闭',
  [OrderStatus.received]: '订单已核销',
  [OrderStatus.completed]: '订单已核销',
}
/** Why nothing can be written off, where that is known: the staff have somebody before them who asks. */
function obstacle(ticket: ClerkTicket) {
  if (ticket.clerk_type === ClerkKind.order) return orderEnds[ticket.order_status]
  const isBooked = ticket.clerk_type === ClerkKind.reservation
  return isBooked && ticket.reservation_status === ReservationStatus.cancelled ? '预约已取消' : undefined
}

function reservationCards(ticket: BookedTicket, isClerkLog: boolean) {
  const cards: RecordLines[] = [
    {
      用户昵称: ticket.nickname ?? '',
      就诊人: ticket.patient_name ?? '',
      手机号: ticket.mobile ?? '',
      身份证号: IdCardMask(ticket.idCardNo),
    },
    {
      门诊时间: visitText(ticket.reservation_time, ticket.time_str),
      候诊时间: ticket.time_str ?? '',
      预约时间: bookingTime(ticket.created_at),
      核销状态: isClerkLog ? undefined : obstacle(ticket),
    },
  ]
  if (isClerkLog)
    cards.push({ 核销人: ticket.extra?.clerk_name ?? '', 核销时间: handleTime(ticket.clerk_time) })
  return h(
    Fragment,
    cards.map((lines) => h(RecordRow, { record: { lines } })),
  )
}

const isWaiting = (ticket: ClerkTicket) =>
  ticket.clerk_type === ClerkKind.order
    ? ticket.order_status === OrderStatus.awaitingPickup
    : ticket.clerk_type === ClerkKind.reservation && ticket.reservation_status === ReservationStatus.reserved

/** With a code what it stands for, with an `id` a write-off of the past. */
export default withQuery({ clerk_code: '', id: 0 }, ({ clerk_code, id }) =>
  officePage(
    defineWriteOffDetail({
      async load() {
        const { ticket, logTicket } = clinicClerkApi
        const found = await given(clerk_code ? ticket({ clerk_code }) : logTicket({ id }))
        return { id: clerk_code || id, ...found }
      },
      order(ticket) {
        if (ticket.clerk_type === ClerkKind.card || ticket.clerk_type === ClerkKind.service)
          return h(RecordRow, { record: clerkItem(ticket) })
        if (ticket.clerk_type !== ClerkKind.order) return reservationCards(ticket, !clerk_code)
        const order = pickupOrder(ticket, !clerk_code)
        // Nothing is sent anywhere.
        const state = clerk_code ? obstacle(ticket) : undefined
        return { ...order, lines: { ...order.lines, 买家地址: undefined, 核销状态: state } }
      },
      confirm: (ticket) =>
        clerk_code && isWaiting(ticket)
          ? {
              lines: ticket.clerk_type === ClerkKind.order ? ticket.detail : undefined,
              send: () => clinicClerkApi.writeOff.reply({ clerk_code }),
              next: () => undefined,
            }
          : undefined,
    }),
  ),
)
