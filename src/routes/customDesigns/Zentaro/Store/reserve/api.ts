import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, getRecord } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'
import type { Reservation } from '../../reservations'

/** An examination at the clinic, with who has booked it and for whom. */
export interface ClinicReservationRow {
  id: number
  reservation_status: number
  reservation_status_text: string
  user?: { nickname: string; mobile: string }
  patient?: { name: string }
  /** Of a cancelled one: when that was. */
  updated_at: Amount
  reservation_time: Amount
}

interface ReservationQuery extends PageQuery {
  /** Those in any state when left out. */
  reservation_status?: number
  start?: string
  end?: string
}

export const clinicReservationApi = zentaroStaff.api('zentaro/v2/reservation', {
  list: get<ReservationQuery, PageList<ClinicReservationRow>>('list'),
  detail: getRecord<{ reservation_id: number }, Reservation>('detail'),
})
