/*
 * Serves users who manage their own patients and read those patients' reports and prescriptions.
 * The user id of the visit scopes these calls, either passed straight to outpatients or through
 * ownPatient, whose patient_id then selects the papers. Lists go from papers through inDays to row
 * builders and paged. Staff reach a prescription by a separate handler that asks for a staff
 * session in place of ownership, and the clinic list depends on neither.
 */
import {
  clinicStoreApi,
  inspectApi,
  patientApi,
  prescriptionApi,
  staffPrescriptionApi,
} from '@/routes/customDesigns/Zentaro/api'
import { answer, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { clinicsNear } from '../../../stock/outpatient/clinics'
import {
  healthRecord,
  prescriptionRecord,
  prescriptionRow,
  reportRow,
} from '../../../stock/outpatient/paperReplies'
import { inDays, papers } from '../../../stock/outpatient/papers'
import { outpatients, patientRecord } from '../../../stock/outpatient/patients'
import { staff } from '../../../stock/people/staff'

const folder = '/customDesigns/Zentaro/Outpatient'
sample(`${folder}/patient/edit`, { id: 2 })
sample(`${folder}/patient/edit`, {}, { as: 'newcomer' })
sample(`${folder}/index`, {}, { title: '门诊服务' })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/inspect/detail`, { reportUrl: '/static/inspect-report.html?id=12&sign=a%2Bb' })
for (const id of [5, 3]) sample(`${folder}/rp/detail`, { id })
sample(`${folder}/rp/detail`, { id: 5, type: 'admin' }, { staff: 'zentaro' })
// The order page takes its params as JSON text, so the prescription id is packed inside
// extra_info.
sample(`${folder}/order/orderSubmit`, {
  type: 'buy_now',
  params: JSON.stringify({ extra_info: { zentaro_rp_order_rp_id: 5 } }),
})
sample('/plugins/pages/goods/detail', { proId: 944 })

/**
 * Looks the patient up under the calling user, so the handlers never pass the id from the query
 * straight to papers.
 */
const ownPatient = (id: number | string, visit: Visit) => visit.of(outpatients).own(visit.user.user_id, id)

// --- patients ---

answer(patientApi.list, (_, visit) => ({
  list: visit.of(outpatients).of(visit.user.user_id).map(patientRecord),
}))
answer(patientApi.save, (typed, visit) => {
  visit.of(outpatients).save(visit.user.user_id, typed)
  return null
})
answer(patientApi.remove, ({ patient_id }, visit) => {
  visit.of(outpatients).remove(visit.user.user_id, patient_id)
  return null
})
answer(patientApi.health, ({ patient_id }, visit) =>
  healthRecord(ownPatient(patient_id, visit).patient_id, visit.mall),
)

// --- their papers ---

answer(inspectApi.list, ({ patient_id, shop = '', ...query }, visit) => {
  const own = visit.of(papers).reportsOf(ownPatient(patient_id, visit).patient_id)
  const rows = inDays(own, query, visit.now).map((report) => reportRow(report, visit))
  // The shop name exists only on the finished row, so this filter follows reportRow. It precedes
  // paging, so that pages are cut from matching rows. A row without a shop is left out even when
  // the search text is empty.
  return paged(
    rows.filter((row) => row.shop?.includes(shop)),
    query,
  )
})
answer(prescriptionApi.list, ({ patient_id, ...query }, visit) => {
  const own = visit.of(papers).prescriptionsOf(ownPatient(patient_id, visit).patient_id)
  return paged(
    inDays(own, query, visit.now).map((one) => prescriptionRow(one, visit)),
    query,
  )
})
answer(prescriptionApi.detail, ({ id }, visit) => {
  const found = visit.of(papers).prescription(id)
  // The returned patient is not used. The prescription is asked for by its own id, so this lookup
  // is what ties it to the calling user before the record is sent.
  ownPatient(found.patientId, visit)
  return prescriptionRecord(found, visit)
})
answer(staffPrescriptionApi.detail, ({ id }, visit) => {
  // Called for the staff session alone; its result is not needed.
  staff.zentaro.caller(visit)
  return prescriptionRecord(visit.of(papers).prescription(id), visit)
})

// One query both steers clinicsNear and picks the page.
answer(clinicStoreApi.list, (query, { mall }) => paged(clinicsNear(mall, query), query))
