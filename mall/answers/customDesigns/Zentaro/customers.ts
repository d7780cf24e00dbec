/*
 * Serves the clinic staff's pages on reservations, customers and patients. Handlers call caller
 * for the session, some also using its clinic, clinics or role to narrow what is shown or allowed.
 * Reservations, customers, labels and patients are joined by id at the time of the call, so rows
 * reflect the slices as they stand. The patient record handlers share patientId, which checks the
 * session and turns the id from the query into the stored one before papers or reservations are
 * looked up.
 */
import { clinicReservationApi } from '@/routes/customDesigns/Zentaro/Store/reserve/api'
import { customerApi, customerRecordApi } from '@/routes/customDesigns/Zentaro/Store/user/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { customerLabels, customers } from '../../../stock/outpatient/customers'
import { healthRecord, prescriptionRow, reportRow } from '../../../stock/outpatient/paperReplies'
import { inDays, papers } from '../../../stock/outpatient/papers'
import { outpatients, patientRecord } from '../../../stock/outpatient/patients'
import { reservationRecord, reservationRow } from '../../../stock/outpatient/reservationReplies'
import { reservations, statusTexts } from '../../../stock/outpatient/reservations'
import { caller } from './office'

const folder = '/customDesigns/Zentaro/Store'
const asStaff = { staff: 'zentaro' } as const
sample(`${folder}/reserve/list`, {}, asStaff)
for (const id of [8, 6, 5]) sample(`${folder}/reserve/detail`, { reservation_id: id }, asStaff)
sample(`${folder}/user/list`, {}, asStaff)
sample(`${folder}/user/list`, {}, { staff: 'zentaro-2' })
for (const id of [101, 203]) sample(`${folder}/user/detail`, { id }, asStaff)
sample(`${folder}/user/label`, { id: 101 }, asStaff)

// --- examinations at the clinic ---

answer(clinicReservationApi.list, ({ reservation_status, start, end, ...page }, visit) => {
  const { clinicId } = caller(visit)
  // Comparing as text lets status 0 count as a filter: 0 becomes '0', which is not empty. A plain
  // truth test would take 0 for no filter. Undefined and '' both mean that all statuses are
  // wanted.
  const isAsked = reservation_status !== undefined && String(reservation_status) !== ''
  const found = visit.of(reservations).all.filter(({ status, at, ...one }) => {
    const isOnDays = isBetween(dayText(at), start, end)
    // The status is compared strictly, so the filter has to arrive as the same type as the stored
    // one.
    return one.clinicId === clinicId && isOnDays && (!isAsked || status === reservation_status)
  })
  return paged(
    found.map(({ id, patientId, status, at, changedAt }) => {
      const { nickname, mobile } = visit.of(customers).of(patientId)
      return {
        id,
        reservation_status: status,
        reservation_status_text: statusTexts[status] ?? '',
        user: { nickname, mobile },
        patient: { name: visit.of(outpatients).find(patientId).name },
        updated_at: timeText(changedAt),
        reservation_time: dayText(at),
      }
    }),
    page,
  )
})
answer(clinicReservationApi.detail, ({ reservation_id }, visit) => {
  const { clinics } = caller(visit)
  const found = visit.of(reservations).find(reservation_id)
  // Any clinic in the worker's own list will do here, while the list above shows just the current
  // one. A reservation elsewhere gets the same refusal text as one that does not exist.
  return clinics.includes(found.clinicId) ? reservationRecord(found, visit.mall) : refuse('预约不存在')
})

// --- customers ---

answer(customerApi.list, ({ is_bind, keyword = '', ...page }, visit) => {
  caller(visit)
  const found = visit
    .of(customers)
    .all.filter(({ nickname, boundAt }) => nickname.includes(keyword) && (!is_bind || boundAt))
  // Spreading 0 or undefined adds no keys, which is how optional fields are left out. For the
  // avatar, id 101 gives 101 % 2 = 1 and gets a picture; id 102 gives 0 and gets none. The bind
  // time and level work the same way.
  return paged(
    found.map(({ userId: id, nickname, joinedAt, boundAt, labels, level }) => ({
      id,
      nickname,
      created_at: timeText(joinedAt),
      is_bind: boundAt ? 1 : 0,
      ...(id % 2 && { avatar_url: `/static/avatar/${id}.svg` }),
      ...(boundAt && { bind_time: timeText(boundAt) }),
      tag: customerLabels
        .filter((label) => labels.includes(label.id))
        .map(({ name }) => ({ userLabel: { name } })),
      ...(level && { user_member_label: [{ name: level }] }),
    })),
    page,
  )
})
answer(customerApi.patients, ({ user_id }, visit) => {
  caller(visit)
  return { list: visit.of(outpatients).of(user_id).map(patientRecord) }
})
answer(customerApi.labels, ({ user_id }, visit) => {
  caller(visit)
  const { labels } = visit.of(customers).find(user_id)
  // The full set of labels is returned, with is_select present only on those the customer has.
  return {
    list: customerLabels.map((label) => ({ ...label, ...(labels.includes(label.id) && { is_select: 1 }) })),
  }
})
answer(customerApi.saveLabels, ({ user_id, label_ids }, visit) => {
  const { role } = caller(visit)
  const customer = visit.of(customers).find(user_id)
  // Role 1 may edit the labels of any customer; other roles only those of a customer with boundAt
  // set.
  if (role !== 1 && !customer.boundAt) refuse('该客户未绑定，仅门店管理员可以编辑')
  // The new list replaces the old one whole, so label_ids must hold the labels to keep too. Ids
  // become numbers because the handlers above match them with includes, which would not equate '3'
  // with 3.
  customer.labels = label_ids.map(Number)
  visit.msg = '保存成功'
  return null
})

// --- what the clinics know of their patients ---

function patientId(id: number | string, visit: Visit) {
  // The session is checked before the patient is looked up.
  caller(visit)
  return visit.of(outpatients).find(id).patient_id
}

answer(customerRecordApi.inspects, ({ patient_id, ...query }, visit) => {
  // The same query serves twice: inDays narrows the reports by it, then paged cuts the page from
  // what is left.
  const found = inDays(visit.of(papers).reportsOf(patientId(patient_id, visit)), query, visit.now)
  return paged(
    found.map((report) => reportRow(report, visit)),
    query,
  )
})
answer(customerRecordApi.prescriptions, ({ patient_id, ...query }, visit) => {
  const found = inDays(visit.of(papers).prescriptionsOf(patientId(patient_id, visit)), query, visit.now)
  return paged(
    found.map((one) => prescriptionRow(one, visit)),
    query,
  )
})
answer(customerRecordApi.reservations, ({ patient_id, ...query }, visit) => {
  // Resolving the id first means the session check runs before any reservation is read.
  const own = patientId(patient_id, visit)
  const found = visit.of(reservations).madeFor(own, query)
  return paged(
    found.map((one) => reservationRow(one, visit.mall)),
    query,
  )
})
answer(customerRecordApi.health, ({ patient_id }, visit) =>
  healthRecord(patientId(patient_id, visit), visit.mall),
)
