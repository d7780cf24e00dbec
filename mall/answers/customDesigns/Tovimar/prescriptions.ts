import { prescriptionApi } from '@/routes/customDesigns/Tovimar/api'
import { StaffPosition } from '@/routes/customDesigns/Tovimar/records/clinics'
import { MedicineShipping } from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { formulas, goodsOf, shelves, useMethods, withBatches } from '../../../stock/clinic/pharmacy'
import { diagnosis } from '../../../stock/clinic/replies'
import { clinicianById, clinicians, diaries, worksIn } from '../../../stock/clinic/team'
import { newestFirst } from '../../../stock/clinic/visits'
import { clinic } from '../../../stock/clinic/clinic'
import { caller } from './staff'

const folder = '/customDesigns/Tovimar/doctorSide'
sample(`${folder}/prescribeRecord`, {}, { staff: 'tovimar-1' })
const editor = (query: Record<string, string | number>) =>
  sample(`${folder}/prescribe`, query, { staff: 'tovimar-1' })
editor({ order_id: 72003, name: '林小满', flag: 1 })
editor({ order_id: 72004, record_id: 74004, name: '林建国', flag: 2 })
editor({ order_id: 72004, record_id: 74004, flag: 3 })
editor({ order_id: 72005, record_id: 74005, name: '林小满', flag: 4 })

const wayText = { [MedicineShipping.courier]: '快递', [MedicineShipping.clinic]: '线下服务' }

answer(prescriptionApi.sent, (page, visit) => {
  const { user_id, store_id } = caller(visit)
  const orders = visit
    .of(clinic)
    .orders.all.filter(({ record: { visit: on } }) => on.doctor.id === user_id && on.storeId === store_id)
    .toSorted((one, other) => newestFirst(one.record, other.record))
  return paged(
    orders.map(({ record, kind, lines }) => ({
      main_order_id: record.visit.id,
      record_id: record.id,
      detail: lines.map(({ name, cents, count }) => ({
        goods_name: name,
        goods_price: priceText(cents * count),
      })),
      shipping_type: wayText[kind === 'sent' ? MedicineShipping.courier : MedicineShipping.clinic],
      extra_info: { patient: { name: record.visit.patient.name } },
      date: dayText(record.createdAt),
    })),
    page,
  )
})

/** The one that is asked for, or the newest of the visit. */
function written({ order_id, record_id }: { order_id: number; record_id?: number }, visit: Visit) {
  caller(visit)
  const records = visit.of(clinic).recordsOf(visit.of(clinic).visit(order_id))
  const found = records.find(({ id }) => !record_id || id === record_id)
  return found ?? refuse('处方不存在')
}
answer(prescriptionApi.detail, (asked, visit) => {
  const record = written(asked, visit)
  return { ...diagnosis(record), id: record.id, medical_no: record.visit.patient.medical_no }
})
answer(prescriptionApi.all, ({ order_id }, visit) => {
  caller(visit)
  return visit.of(clinic).recordsOf(visit.of(clinic).visit(order_id)).map(diagnosis)
})

answer(prescriptionApi.send, ({ id, order_id, prescription_list, ...typed }, visit) => {
  const { user_id, position_id } = caller(visit)
  const on = visit.of(clinic).visit(order_id)
  if (position_id !== StaffPosition.doctor || on.doctor.id !== user_id) refuse('只能为自己的患者开药')
  visit.of(clinic).prescribe(on, { ...typed, content: withBatches(prescription_list) }, id)
  visit.msg = id ? '处方已修改' : '开药成功'
  return null
})

answer(prescriptionApi.revisitDays, ({ doctor_id }, visit) => {
  caller(visit)
  const book = visit.of(diaries)
  const doctor = clinicianById(doctor_id)
  // Each day has two sessions; those of every second day are short.
  const hours = [
    [830, 1200],
    [1400, 1730],
    [845, 900],
    [1445, 1450],
  ] as const
  return Array.from({ length: 4 * hours.length }, (_, index) => {
    const { date, week } = book.slot(doctor, 2 + 2 * Math.floor(index / 2))
    const [start_time, end_time] = hours[index % hours.length] ?? hours[0]
    return { date, week, start_time, end_time }
  })
})

answer(prescriptionApi.methods, () => useMethods)
answer(prescriptionApi.formulas, ({ keyword = '', ...page }) =>
  paged(
    formulas.filter(({ prescription_name }) => prescription_name.includes(keyword)),
    page,
  ),
)
answer(prescriptionApi.goods, ({ keyword = '', goods_type, select_type, ...page }, visit) =>
  paged(
    goodsOf(goods_type, select_type)
      .filter(({ goods_name }) => goods_name.includes(keyword))
      .map((goods) => ({ ...goods, stock: visit.of(shelves).stockOf(goods) })),
    page,
  ),
)
answer(prescriptionApi.technicians, ({ keyword = '', select_time, ...page }, visit) => {
  const { store_id } = caller(visit)
  const found = clinicians.filter(
    (one) => worksIn(one, store_id, StaffPosition.technician) && one.name.includes(keyword),
  )
  return paged(
    found.map((one) => ({
      id: one.id,
      account: one.name,
      ...(select_time && { schedule_list: visit.of(diaries).slotsOf(one) }),
    })),
    page,
  )
})
