/*
 * Lists appointments from one of two sources, chosen by `type` in the address. The same choice
 * decides where a row leads: to the record of writing off for a service point, to the check code
 * for a member.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { servicePointApi, type AppointmentLogRow } from './api'
import { appointmentRow, isWrittenOff } from './appointmentRow'

const folder = '/plugins3/ServicePointAppointment'

/** A member's appointments, or those of one order; `type` "point": those of the service point that they run. */
export default withQuery({ order_id: 0, type: '' }, ({ order_id, type }) => {
  const isPoint = type === 'point'
  // A row without an id opens nothing, nor does a service point's row before it is written off.
  function wayOf(row: AppointmentLogRow) {
    if (!row.id || (isPoint && !isWrittenOff(row))) return undefined
    return `${folder}/${isPoint ? 'WriteOff/submit' : 'AppointmentCheckCode'}?id=${row.id}`
  }
  return defineLedger({
    title: '预约记录',
    // An `order_id` of 0 adds nothing to the query, so the member's appointments are not narrowed
    // to an order. The service point's log ignores `order_id`.
    list: (page: PageQuery) =>
      isPoint
        ? servicePointApi.point.log(page)
        : servicePointApi.appointments({ ...page, ...(order_id && { order_id }) }),
    key: ({ id }) => id,
    row: (row) => ({ ...appointmentRow(row), opens: wayOf(row) }),
  })
})
