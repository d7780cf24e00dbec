/*
 * Lets users choose a day, a clinic and a time, book an examination for one of their patients, and
 * later view or cancel it. The stores call gives each clinic a scheduling_id for the chosen date;
 * schedule turns that id into time slots, and add sends it back with the chosen time. The
 * reservations slice holds the bookings behind these steps. Patients and reservations are looked
 * up under the visit's user id before they are booked, listed, shown or ended.
 */
import { reservationApi } from '@/routes/customDesigns/Zentaro/Outpatient/reserve/api'
import { ReservationStatus } from '@/routes/customDesigns/Zentaro/reservations'
import { getWeek } from '@/utils/values/dates'
import { answer } from '../../../engine'
import { dayMs } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { clinicsNear } from '../../../stock/outpatient/clinics'
import { outpatients } from '../../../stock/outpatient/patients'
import { reservationRecord, reservationRow } from '../../../stock/outpatient/reservationReplies'
import { reservations } from '../../../stock/outpatient/reservations'

const folder = '/customDesigns/Zentaro/Outpatient/reserve'
for (const id of [8, 6]) sample(`${folder}/detail`, { reservation_id: id })
sample(`${folder}/reserveSuccess`, { id: 8 })
// The first clinic on the second of January 2027.
sample(`${folder}/reserveTime`, { scheduling_id: 2_082_001 })

// --- booking ---

answer(reservationApi.days, (_, visit) => ({
  list: visit
    .of(reservations)
    .days()
    .map((date) => ({ date, week_day: getWeek(date) })),
}))

/**
 * Each entry gives the number to sort by. The '' entry gives 0 for every row, and as sort is
 * stable the order from clinicsNear remains.
 */
const sorts = {
  '': () => 0,
  distance: ({ distance }: { distance?: number | string }) => Number(distance),
  reservation_num: ({ reservation_count }: { reservation_count: number | string }) =>
    Number(reservation_count),
}
answer(reservationApi.stores, ({ date, keyword = '', sortType, sortOrder, ...query }, visit) => {
  const book = visit.of(reservations)
  const rows = clinicsNear(visit.mall, query)
    .filter(({ store_name }) => store_name?.includes(keyword))
    .map((clinic) => {
      const scheduling_id = book.scheduleOf(date, clinic.id)
      const { booked, am, pm } = book.schedule(scheduling_id)
      // Morning and afternoon slots count together: 3 free in the morning and 2 in the afternoon
      // give '5'.
      const free = [...am, ...pm].filter(({ isFree }) => isFree)
      return {
        ...clinic,
        scheduling_id,
        reservation_count: booked.length,
        surplus_source: String(free.length),
      }
    })
  // An unknown sortType falls back to the entry that keeps the order.
  const value = sorts[sortType] ?? sorts['']
  // Anything but 'asc' sorts downwards. For distances 2 and 5, 'asc' gives 2 - 5 = -3 and puts 2
  // first; otherwise the sign turns and 5 leads.
  const direction = sortOrder === 'asc' ? 1 : -1
  // Sorting must come before paging, or only the rows within one page would be in order. It works
  // in place on the new array made by map.
  return paged(
    rows.sort((one, other) => direction * (value(one) - value(other))),
    query,
  )
})

answer(reservationApi.schedule, ({ scheduling_id }, visit) => {
  const { day, clinic: store, receptionists, ...halves } = visit.of(reservations).schedule(scheduling_id)
  // Only slots that are not free carry is_expire; on free ones the key is missing.
  const list = (slots: typeof halves.am) =>
    slots.map(({ time, isFree }) => ({ time, ...(!isFree && { is_expire: 1 }) }))
  const left = (slots: typeof halves.am) => slots.filter(({ isFree }) => isFree).length
  // The day is a count of whole days since 1970-01-01, so 1 would give 1970-01-02 in UTC. A
  // schedule without afternoon slots sends pm_status 0 and leaves out the afternoon list and
  // count.
  return {
    store,
    receptionists,
    date: new Date(day * dayMs).toISOString().slice(0, 10),
    am_status: 1,
    am_list: list(halves.am),
    am_surplus_source: left(halves.am),
    ...(halves.pm.length
      ? { pm_status: 1, pm_list: list(halves.pm), pm_surplus_source: String(left(halves.pm)) }
      : { pm_status: 0 }),
  }
})

answer(reservationApi.add, ({ patient_id, scheduling_id, time, store_admin_id }, visit) => {
  // The patient is resolved first, so book gets an id found under the calling user.
  const patient = visit.of(outpatients).own(visit.user.user_id, patient_id)
  const { id } = visit.of(reservations).book(patient.patient_id, scheduling_id, time, store_admin_id)
  return { id }
})

// --- what was booked ---

answer(reservationApi.list, ({ patient_id, ...query }, visit) => {
  const { patient_id: own } = visit.of(outpatients).own(visit.user.user_id, patient_id)
  return paged(
    visit
      .of(reservations)
      .madeFor(own, query)
      .map((one) => reservationRow(one, visit.mall, query)),
    query,
  )
})
answer(reservationApi.detail, ({ reservation_id }, visit) =>
  reservationRecord(visit.of(reservations).own(visit.user.user_id, reservation_id), visit.mall),
)
answer(reservationApi.cancel, ({ reservation_id }, visit) => {
  const book = visit.of(reservations)
  // The inner call to own runs first and supplies the reservation that end then sets to cancelled.
  book.end(book.own(visit.user.user_id, reservation_id), ReservationStatus.cancelled)
  return null
})
