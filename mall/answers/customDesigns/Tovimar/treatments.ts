/*
 * Answers the calls of a clinic's staff: prescriptions to list, pack and hand out, and services to
 * list and write off. Handlers learn the worker's store and position from caller, read or change
 * the clinic slice of the visit, and shape rows with the reply builders. Packing and handing out
 * both pass through inStore, which checks position and store before the slice changes.
 */
import { pharmacyApi, treatmentApi } from '@/routes/customDesigns/Tovimar/api'
import { StaffPosition } from '@/routes/customDesigns/Tovimar/records/clinics'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { diagnosis, pickupRecord, serviceRow, treatmentsOf } from '../../../stock/clinic/replies'
import { serviceStatus, type ClinicRecord } from '../../../stock/clinic/visits'
import { clinic } from '../../../stock/clinic/clinic'
import { caller } from './staff'

const folder = '/customDesigns/Tovimar/doctorSide'
// Two statuses on two pages make four samples, the recipe pages opened as one worker and the
// service pages as another.
for (const service_status of [0, 1]) {
  sample(`${folder}/recipeList`, { service_status }, { staff: 'tovimar-3' })
  sample(`${folder}/serviceItems`, { service_status }, { staff: 'tovimar-5' })
}
for (const medical_record_id of [74005, 74006])
  sample(`${folder}/recipeDetail`, { medical_record_id }, { staff: 'tovimar-3' })
sample(`${folder}/pharmacistWriteOff`, { clerk_code: '8000740060' }, { staff: 'tovimar-3' })
sample(`${folder}/techWriteOff`, { clerk_code: '8000740050' }, { staff: 'tovimar-5' })

// --- medicine ---

const inStore = (record: ClinicRecord, visit: Visit) => {
  const { store_id, position_id } = caller(visit)
  // Nothing is returned on this branch, so the guard relies on refuse ending the call.
  if (position_id !== StaffPosition.pharmacist) refuse('仅药师可以操作')
  return record.visit.storeId === store_id ? record : refuse('该处方不属于当前门店')
}

// Taking the filter fields out leaves only the rest in page for paged. The default keyword ''
// keeps all names, because includes('') is true.
answer(pharmacyApi.list, ({ service_status, keyword = '', ...page }, visit) => {
  const { store_id } = caller(visit)
  const found = visit
    .of(clinic)
    .recipes(store_id, Number(service_status) === 1)
    .filter((record) => record.visit.patient.name.includes(keyword))
  return paged(
    found.map((record) => pickupRecord(record, visit.mall)),
    page,
  )
})
answer(pharmacyApi.pack, ({ medical_record_id }, visit) => {
  // The arguments are worked out first, so a refusal from inStore stops the call before pack runs.
  visit.of(clinic).pack(inStore(visit.of(clinic).record(medical_record_id), visit))
  return null
})
answer(pharmacyApi.pickUp, ({ medical_record_id, order_list }, visit) => {
  visit.of(clinic).handOut(inStore(visit.of(clinic).record(medical_record_id), visit), order_list)
  return null
})
answer(pharmacyApi.record, ({ medical_record_id }, visit) => {
  caller(visit)
  const record = visit.of(clinic).record(medical_record_id)
  // Without a sent medicine the fallback {} leaves address undefined, and order below becomes an
  // empty object.
  const { address } =
    visit
      .of(clinic)
      .medicineOf(record)
      .find(({ kind }) => kind === 'sent') ?? {}
  const found = diagnosis(record)
  // The text form of current_medical_history must follow the spread, or the object in found would
  // replace it.
  return {
    ...found,
    current_medical_history: JSON.stringify(found.current_medical_history),
    order: address
      ? {
          receiver_name: address.name,
          mobile: address.mobile,
          region_name: `${address.province}${address.city}${address.district}`,
          address: address.detail,
        }
      : {},
    doctor: { account: record.visit.doctor.name },
  }
})

// --- services ---

answer(treatmentApi.list, ({ is_total, keyword = '', ...page }, visit) => {
  // With is_total 1 or '1' orders of either status stay; otherwise only those with serviceStatus 0
  // do.
  const found = treatmentsOf(caller(visit), visit.mall)
    .filter((order) => Number(is_total) === 1 || serviceStatus(order) === 0)
    .filter(({ record }) => record.visit.patient.name.includes(keyword))
  return paged(
    found.map((order) => serviceRow(order, visit.mall)),
    page,
  )
})
answer(treatmentApi.clerk, ({ clerk_code, service_status, goods_attrs }, visit) => {
  if (caller(visit).position_id !== StaffPosition.technician) refuse('仅技师可以操作')
  return visit.of(clinic).treat(clerk_code, service_status, goods_attrs)
})
