/*
 * Narrows one patient's latest list to reserved entries of the same day and clinic, then reads
 * their details to compare the time.
 */
import { listed } from '@/utils/server/failure'
import { dayText } from '@/utils/values/dates'
import type { ReserveInfo } from '../../store'
import { ReservationStatus } from '../../reservations'
import { whereNow } from '../../whereNow'
import { reservationApi } from './api'

/** The reservation that was made though its reply got lost. */
export async function findMade({ patient_id = 0, ...asked }: Partial<ReserveInfo>) {
  // Looks at the first 20 entries only.
  const list = await listed(
    reservationApi.list({ page: 1, limit: 20, patient_id, one_year: '1', ...whereNow() }),
  )
  const sameDay = list.filter(
    ({ reservation_status, reservation_time, store_name }) =>
      reservation_status === ReservationStatus.reserved &&
      dayText(reservation_time) === asked.reservation_time &&
      store_name === asked.store_name,
  )
  const found = await Promise.all(sameDay.map(({ id }) => reservationApi.detail({ reservation_id: id })))
  // Gives undefined when none matches; with several of the same time, the first in the list's
  // order wins.
  return found.find(({ time_str }) => time_str === asked.time_str)?.id
}
