import { defineResult } from '@/modules/result/defineResult'
import { formatAddress, returnTo } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { ReservationStatus, statusTitle, visitText } from '../../reservations'
import { reservationApi } from './api'

const folder = '/customDesigns/Zentaro/Outpatient/reserve'

export default withQuery({ id: 0 }, ({ id: reservation_id }) =>
  defineResult({
    title: '预约结果',
    load: () => given(reservationApi.detail({ reservation_id })),
    result(reservation) {
      const isReserved = reservation.reservation_status === ReservationStatus.reserved
      return {
        look: isReserved ? 'done' : 'waiting',
        title: statusTitle(reservation),
        text: isReserved ? '请按时到店，并出示核销码' : undefined,
        lines: {
          门诊: reservation.store_name,
          门诊时间: visitText(reservation.reservation_time, reservation.time_str),
          候诊时间: reservation.time_str,
        },
        buttons: [
          {
            name: '查看预约',
            leads: formatAddress({ route: `${folder}/detail`, query: { reservation_id } }),
          },
          { name: '返回预约列表', run: () => returnTo(`${folder}/list`), isWayBack: true },
        ],
      }
    },
  }),
)
