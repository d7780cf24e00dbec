import { medicalRecordApi } from '@/routes/customDesigns/Tovimar/api'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { diagnosis } from '../../../stock/clinic/replies'
import { institution } from '../../../stock/clinic/team'
import { costOf, newestFirst, type ClinicRecord } from '../../../stock/clinic/visits'
import { clinic } from '../../../stock/clinic/clinic'
import { addresses } from '../../../stock/people/addresses'

const folder = '/customDesigns/Tovimar/clientSide'
sample(`${folder}/medicalRecords`, {}, { title: '就诊病历' })
sample(`${folder}/myReport`, { record_id: 74005, id: 72005 })

const ownRecords = (visit: Visit) =>
  visit
    .of(clinic)
    .records.filter((record) => record.visit.userId === visit.user.user_id)
    .toSorted(newestFirst)

answer(medicalRecordApi.list, ({ keyword = '', ...page }, visit) => {
  const found = ownRecords(visit).filter(({ visit: { doctor, storeId } }) =>
    [doctor.name, institution(storeId).name].some((name) => name.includes(keyword)),
  )
  return paged(
    found.map(({ id, createdAt, visit: { id: main_order_id, patient, storeId, doctor } }) => ({
      id,
      main_order_id,
      created_at: timeText(createdAt),
      patient: { name: patient.name },
      store: { store_name: institution(storeId).name },
      doctor: { account: doctor.name },
    })),
    page,
  )
})

function medicalRecord(record: ClinicRecord, visit: Visit) {
  const { patient, doctor, storeId, slot, album } = record.visit
  const cents = visit
    .of(clinic)
    .ordersOf(record)
    .reduce((sum, { lines }) => sum + costOf(lines), 0)
  const written = diagnosis(record)
  return {
    ...written,
    current_medical_history: JSON.stringify(written.current_medical_history),
    content: (written.content ?? []).map((one) =>
      one.type === 'project'
        ? { ...one, medicine_list: one.medicine_list.map((line) => ({ ...line, price: line.goods.price })) }
        : one,
    ),
    order_no: record.no,
    pay_money: priceText(cents),
    medical_no: patient.medical_no,
    date: slot.date,
    store: { store_name: institution(storeId).name },
    patient: { name: patient.name },
    doctor: { account: doctor.name },
    ...(album.length && { album }),
  }
}

answer(medicalRecordApi.detail, ({ order_id, record_id }, visit) => {
  const id = order_id
  const own = ownRecords(visit)
  const found = record_id
    ? own.find((record) => record.id === record_id)
    : own.find(
        (record) =>
          record.visit.id === id ||
          visit
            .of(clinic)
            .ordersOf(record)
            .some((one) => one.id === id),
      )
  return medicalRecord(found ?? refuse('病历不存在'), visit)
})

function ownByNo(no: string, visit: Visit) {
  return ownRecords(visit).find((record) => record.no === no) ?? refuse('病历不存在')
}
answer(medicalRecordApi.setExpress, ({ order_no, content }, visit) => {
  visit.of(clinic).setExpress(ownByNo(order_no, visit), content)
  return null
})
answer(medicalRecordApi.getPay, ({ order_no, address_id }, visit) => {
  const record = ownByNo(order_no, visit)
  const book = visit.of(clinic)
  const [order = refuse('订单不存在')] = book.ordersOf(record)
  if (book.needsAddress(record)) order.address = visit.of(addresses).find(visit.user.user_id, address_id)
  const trade = book.orders.bill(order.id, visit)
  return { ...trade, rand_rule: [] }
})
