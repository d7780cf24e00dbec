import { defineLedger } from '@/modules/ledger/defineLedger'
import type { PageQuery } from '@/utils/api/records/page'
import { withQuery } from '@/utils/page/withQuery'
import { servicePointApi } from './api'
import { appointmentRow, isWrittenOff } from './appointmentRow'

const folder = '/plugins3/ServicePointAppointment'

/** A member's appointments, or those of one order; `type` "point": those of the service point that they run. */
export default withQuery({ order_id: 0, type: '' }, ({ order_id, type }) => {
  const isPoint = type === 'point'
  return defineLedger({
    title: '预约记录',
    list: (page: PageQuery) =>
      isPoint
        ? servicePointApi.point.log(page)
        : servicePointApi.appointments({ ...page, ...(order_id && { order_id }) }),
    key: ({ id }) => id,
    row: (row) => ({
      ...appointmentRow(row),
      opens: isPoint
        ? isWrittenOff(row)
          ? `${folder}/WriteOff/submit?id=${row.id}`
          : undefined
        : `${folder}/AppointmentCheckCode?id=${row.id}`,
    }),
  })
})
