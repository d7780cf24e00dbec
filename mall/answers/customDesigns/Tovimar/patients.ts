import {
  butlerApi,
  clinicOrderApi,
  clinicSettingApi,
  medicalRecordApi,
  patientApi,
  registrationApi,
  stockApi,
} from '@/routes/customDesigns/Tovimar/api'
import { OrderFilter, OrderSource } from '@/routes/customDesigns/Tovimar/records/orders'
import type { Doctor } from '@/routes/customDesigns/Tovimar/records/clinics'
import { OrderStatus } from '@/utils/api/records/order'
import { answer, refuse } from '../../../engine'
import type { Visit } from '../../../engine'
import { metresBetween, readPoint } from '../../../engine/distance'
import { priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { patients } from '../../../stock/clinic/patients'
import { shelves } from '../../../stock/clinic/pharmacy'
import {
  departmentOf,
  diagnosis,
  faceOf,
  institutionRecord,
  registrationOrder,
  registrationTexts,
  visitOrder,
  visitTexts,
} from '../../../stock/clinic/replies'
import {
  clinicianById,
  clinicians,
  departments,
  diaries,
  institution,
  institutions,
  positionNames,
  worksIn,
} from '../../../stock/clinic/team'
import type { Clinician } from '../../../stock/clinic/team'
import { clinic, costOf } from '../../../stock/clinic/visits'
import type { ClinicRecord, VisitOrder } from '../../../stock/clinic/visits'
import { addresses } from '../../../stock/people/addresses'

const folder = '/customDesigns/Tovimar/clientSide'
const doctorsOf = { patient_id: 2, store_id: 1 }
sample(`${folder}/register/index`, {}, { title: '诊所挂号' })
sample(`${folder}/register/department`, { id: 1, name: '青禾中医诊所', patient_id: 2 })
sample(`${folder}/register/timeSelect`, { id: 1, name: '中医科', ...doctorsOf })
sample(`${folder}/register/reserveSubmit`, {
  params: JSON.stringify({ ...doctorsOf, department_id: 1, doctor_id: 1, time_id: 1_000_004 }),
})
sample(`${folder}/registerOrderList`, {}, { title: '诊所挂号订单' })
sample(`${folder}/medicalRecords`, {}, { title: '就诊病历' })
sample(`${folder}/myReport`, { record_id: 74005, id: 72005 })
sample(`${folder}/butler`, {}, { title: '诊所管家' })
for (const id of [72001, 72002, 72009]) sample(`${folder}/registerOrderDetail`, { id })
sample(`${folder}/visitOrderList`, {}, { title: '诊所就诊订单' })
sample(`${folder}/visitOrderDetail`, { id: 740040, isPay: 1 })
for (const id of [740050, 740060, 740070]) sample(`${folder}/visitOrderDetail`, { id, isPay: 0 })
sample('/customDesigns/Tovimar/ViewLogistics', { order_id: 740070 })
sample(`${folder}/submit`, { id: 740040 })
for (const order_id of [72005, 740080]) sample(`${folder}/comment/edit`, { order_id })
sample(`${folder}/comment/success`, { name: 'comment' })

// --- patients and who looks after them ---

answer(patientApi.list, (_, visit) =>
  visit
    .of(patients)
    .of(visit.user.user_id)
    .map(({ userId: _user, ...patient }) => patient),
)
answer(patientApi.create, ({ name, mobile, id_no, age, gender }, visit) => {
  if (!/^1\d{10}$/.test(mobile)) refuse('请输入正确的手机号码')
  if (!/^\d{17}[\dX]$/i.test(id_no)) refuse('请输入正确的身份证号')
  visit.of(patients).add({ name, mobile, id_no, age: Number(age), gender, userId: visit.user.user_id })
  visit.msg = '添加成功'
  return null
})

const teamOf = (storeId: number) =>
  clinicians.flatMap((one) => {
    const post = one.posts.find((each) => each.storeId === storeId)
    const position = post && { name: positionNames[post.position] }
    return post ? [{ tech: { account: one.name, department: { name: departmentOf(one) }, position } }] : []
  })

/** Where a member's patients have been, the last place first. */
function placesOf(visit: Visit) {
  const own = visit.of(clinic).visits.filter(({ userId }) => userId === visit.user.user_id)
  return [...new Set(own.filter(({ nurseId }) => nurseId).map(({ storeId }) => storeId))]
}

answer(patientApi.team, (query, visit) => {
  if ('store_id' in query) return paged(teamOf(Number(query.store_id)), query)
  const patient = visit.of(patients).byNumber(query.medical_no)
  const seen = visit.of(clinic).visits.find((one) => one.patient === patient && one.nurseId)
  return paged(seen ? teamOf(seen.storeId) : [], query)
})

answer(butlerApi.list, (page, visit) => ({
  ...paged(
    placesOf(visit).map((store_id, index) => ({
      store_id,
      // Not every institution has somebody for both.
      ...(index < 2 && {
        housekeeper: {
          account: ['苏晓晴', '江一帆'][index] ?? '',
          ...(!index && { username: '057188001234' }),
        },
        web_service_url: index ? '' : 'https://example.com/clinic',
      }),
      ...(!index && { tech: { account: '宋知远' } }),
    })),
    page,
  ),
  platform: { contact_phone: '4008001234', web_service_url: 'https://example.com/clinic' },
}))

// --- registering ---

answer(registrationApi.institutions, ({ keyword = '', lat, lng, ...page }) => {
  const here = readPoint({ latitude: lat, longitude: lng })
  const isWanted = (id: number, name: string) =>
    name.includes(keyword) || clinicians.some((one) => worksIn(one, id, 1) && one.name.includes(keyword))
  const found = institutions
    .filter(({ id, name }) => isWanted(id, name))
    .map((one) => ({ one, metres: metresBetween(one, here) }))
    .toSorted((a, b) => a.metres - b.metres)
  return paged(
    found.map(({ one, metres }) => ({
      ...institutionRecord(one),
      // Nobody is told how far it is from a place that isn't known.
      ...(lat && { distance: metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(1)}km` }),
    })),
    page,
  )
})

answer(registrationApi.departments, ({ keyword = '', store_id, patient_id }, visit) => ({
  list: departments
    .filter(({ name }) => name.includes(keyword))
    .map(({ intro, ...department }) => ({ ...department, ...(intro && { intro }) })),
  // Who has chosen nobody registers their first patient.
  patient: visit
    .of(patients)
    .of(visit.user.user_id)
    .filter(({ id }) => !Number(patient_id) || id === Number(patient_id))
    .map(({ id }) => ({ id }))[0],
  store: { id: institution(store_id).id },
}))

function doctorRecord(doctor: Clinician): Doctor {
  const { id, title, about, fee } = doctor
  return {
    user_id: id,
    account: doctor.name,
    ...(id !== 103 && { avatar_url: faceOf(doctor) }),
    ...(title && { job_title: title }),
    department: departmentOf(doctor),
    ...(about && { intro: about }),
    registration_fee: priceText(fee),
  }
}

answer(registrationApi.doctors, ({ store_id, department_id }, visit) => ({
  list: clinicians
    .filter((one) => worksIn(one, store_id, 1) && one.departmentId === Number(department_id))
    .map((one) => {
      const { user_id, account, avatar_url, job_title } = doctorRecord(one)
      const book = visit.of(diaries)
      const schedules = book.slotsOf(one).map((slot) => ({ ...slot, quantity: book.placesIn(one, slot) }))
      return {
        ...{ user_id, account, avatar_url, job_title },
        position: { name: positionNames[1] },
        ...(schedules.length && { schedules }),
      }
    }),
}))

answer(registrationApi.preview, ({ doctor_id, patient_id, store_id, time_id }, visit) => {
  const doctor = clinicianById(doctor_id)
  const slot = visit
    .of(diaries)
    .slotsOf(doctor)
    .find(({ id }) => id === Number(time_id))
  const { userId: _, ...patient } = visit.of(patients).own(visit.user.user_id, patient_id)
  return {
    doctor: doctorRecord(doctor),
    patient,
    selected_time: slot ?? refuse('请重新选择就诊时间'),
    store: institutionRecord(institution(store_id)),
  }
})

answer(clinicOrderApi.create, ({ data }, visit) => {
  const { doctor_id, patient_id, store_id, time_id, illness = '' } = data
  const patient = visit.of(patients).own(visit.user.user_id, patient_id)
  const doctor = clinicianById(doctor_id)
  const storeId = institution(store_id).id
  if (!worksIn(doctor, storeId, 1)) refuse('该医生不在此门诊出诊')
  const slot = visit.of(diaries).book(doctor, time_id)
  const { registrations } = visit.of(clinic)
  const made = visit.of(clinic).register({ patient, doctor, storeId, slot, illness })
  const trade = registrations.bill(made.id, visit)
  return {
    surplus_second: registrations.secondsToPay(made),
    transaction: { ...trade, order_ids: [made.id], rand_rule: [] },
  }
})

// --- orders ---

const byFilter: Record<number, (order: VisitOrder) => boolean> = {
  [OrderFilter.all]: () => true,
  [OrderFilter.toSend]: ({ kind, status }) => kind === 'sent' && status === OrderStatus.paid,
  [OrderFilter.toFetch]: ({ kind }) => kind === 'fetched',
  [OrderFilter.treatments]: ({ kind }) => kind === 'treatment',
}
const newest = (one: { createdAt: number }, other: { createdAt: number }) => other.createdAt - one.createdAt

answer(clinicOrderApi.list, ({ order_status, keyword = '', order_source, ...page }, visit) => {
  const asked = Number(order_status)
  const isNamed = (doctor: Clinician, storeId: number) =>
    doctor.name.includes(keyword) || institution(storeId).name.includes(keyword)
  if (order_source === OrderSource.registration) {
    const own = visit
      .of(clinic)
      .visits.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ status }) => asked === OrderFilter.all || status === asked)
      .filter(({ doctor, storeId }) => isNamed(doctor, storeId))
    return { ...paged(own.toSorted(newest).map(registrationOrder), page), ...registrationTexts }
  }
  const own = visit
    .of(clinic)
    .orders.list(visit)
    .filter((order) => byFilter[asked]?.(order) ?? order.status === asked)
    .filter(({ record }) => isNamed(record.visit.doctor, record.visit.storeId))
  return { ...paged(own.toSorted(newest).map(visitOrder), page), ...visitTexts }
})

function ownOrder(id: number | string, visit: Visit) {
  const found = visit.of(clinic).visits.find((one) => one.id === Number(id))
  return found?.userId === visit.user.user_id ? found : visit.of(clinic).orders.own(id, visit)
}

answer(clinicOrderApi.detail, ({ order_id }, visit) => {
  const order = ownOrder(order_id, visit)
  return 'lines' in order
    ? { ...visitOrder(order), ...visitTexts }
    : { ...registrationOrder(order), ...registrationTexts }
})
answer(clinicOrderApi.refund, ({ order_id }, visit) => {
  visit.of(clinic).refund(order_id, visit)
  visit.msg = '已取消，费用已退回余额'
  return null
})
answer(clinicOrderApi.comment, ({ order_id, comments }, visit) => {
  visit.of(clinic).comment(ownOrder(order_id, visit), comments.map(({ content }) => content).join('\n'))
  visit.msg = '评价成功'
  return null
})

// --- what doctors have written ---

const ownRecords = (visit: Visit) =>
  visit
    .of(clinic)
    .records.filter((record) => record.visit.userId === visit.user.user_id)
    .toSorted(newest)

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
  const id = Number(order_id)
  const own = ownRecords(visit)
  const found = Number(record_id)
    ? own.find((record) => record.id === Number(record_id))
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

/** Staff and patients ask for the same. */
answer(clinicSettingApi.config, () => ({
  config: { goods_store: { express_title_arr: JSON.stringify({ 1: '快递配送', 2: '药房自提' }) } },
}))

answer(stockApi.add, ({ goods_no }, visit) => {
  const { goods_name, stock } = visit.of(shelves).add(goods_no)
  visit.msg = `${goods_name}入库成功，当前库存${stock}`
  return null
})
