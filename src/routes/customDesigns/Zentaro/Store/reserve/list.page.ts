import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { ReservationStatus, visitTime } from '../../reservations'
import { officePage } from '../officePage'
import { clinicReservationApi } from './api'

const tones: Record<number, Tone | undefined> = {
  [ReservationStatus.cancelled]: 'over',
  [ReservationStatus.reserved]: 'own',
}

export default officePage(
  defineLedger({
    title: '预约管理',
    list: clinicReservationApi.list,
    key: ({ id }) => id,
    reload: 'list',
    tabs: [
      { name: '全部' },
      { name: '待就诊', query: { reservation_status: ReservationStatus.reserved } },
      { name: '已取消', query: { reservation_status: ReservationStatus.cancelled } },
    ],
    filters: [
      {
        kind: 'period',
        options: [],
        // Who is expected is asked for more often than who was there.
        maxDate: '2050-12-31',
        query: ({ startDate, endDate }) => ({ start: startDate || undefined, end: endDate || undefined }),
      },
    ],
    row: ({ id, reservation_status: status, reservation_status_text, user, patient, ...times }) => ({
      title: reservation_status_text,
      status: { text: '详情', tone: tones[status] ?? 'good' },
      lines: {
        '用户姓名：': user?.nickname,
        '用户手机号：': user?.mobile,
        '患者姓名：': patient?.name,
        ...(status === ReservationStatus.cancelled
          ? { '取消时间：': handleTime(times.updated_at) }
          : { '就诊时间：': visitTime(times.reservation_time) }),
      },
      opens: `/customDesigns/Zentaro/Store/reserve/detail?reservation_id=${id}`,
    }),
  }),
)
