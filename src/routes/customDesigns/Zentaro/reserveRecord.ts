import { h } from 'vue'
import type { Reader } from './papers'
import ReservationCard from './ReservationCard.vue'
import type { ReservationRow } from './reservations'

/** How the reservations of a patient are listed: `defineLedger({ list: reservationApi.list, ...reserveRecord() })`. */
export const reserveRecord = (type: Reader = '') => ({
  key: ({ id }: ReservationRow) => id,
  emptyText: '暂无预约数据',
  row: (reservation: ReservationRow) =>
    h(ReservationCard, {
      reservation,
      isPatient: type !== 'admin',
      page:
        type === 'admin'
          ? '/customDesigns/Zentaro/Store/reserve/detail'
          : '/customDesigns/Zentaro/Outpatient/reserve/detail',
    }),
})
