import {
  pharmacyApi,
  prescriptionApi,
  staffCommentApi,
  staffHomeApi,
  staffLoginApi,
  staffPasswordApi,
  staffPatientApi,
  treatmentApi,
} from '@/routes/customDesigns/Tovimar/api'
import { StaffPosition } from '@/routes/customDesigns/Tovimar/records/clinics'
import { MedicineShipping } from '@/routes/customDesigns/Tovimar/records/prescriptions'
import { OrderStatus } from '@/utils/api/records/order'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, slice } from '../../../engine'
import type { Visit } from '../../../engine'
import { dayText, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { patients } from '../../../stock/clinic/patients'
import { formulas, goodsOf, shelves, useMethods, withBatches } from '../../../stock/clinic/pharmacy'
import {
  departmentOf,
  diagnosis,
  isAskedFor,
  nicknameOf,
  pickupRecord,
  registrationRow,
  secondsOf,
  serviceRow,
  treatmentsOf,
  visitOfRow,
} from '../../../stock/clinic/replies'
import {
  clinicianById,
  clinicians,
  diaries,
  institution,
  staffByMobile,
  staffLogins,
  worksIn,
} from '../../../stock/clinic/team'
import { clinic, serviceStatus } from '../../../stock/clinic/visits'
import type { ClinicRecord, Registration } from '../../../stock/clinic/visits'
import { demoPeople, refuseLogin } from '../../../stock/people/people'
import { smsCodes } from '../../../stock/people/smsCodes'
import { staff } from '../../../stock/people/staff'

const folder = '/customDesigns/Tovimar/doctorSide'
sample(`${folder}/login`, {}, { title: '诊所员工登录' })
for (const role of ['tovimar-1', 'tovimar-2', 'tovimar-3', 'tovimar-5'] as const)
  sample(`${folder}/index`, {}, { staff: role })
sample(`${folder}/setting`, {}, { staff: 'tovimar-1' })
sample(`${folder}/changePwd`, {}, { staff: 'tovimar-1' })
sample(`${folder}/prescribeRecord`, {}, { staff: 'tovimar-1' })
for (const tabIndex of [0, 1, 9]) {
  sample(`${folder}/myPatient`, { position_id: 1, tabIndex }, { staff: 'tovimar-1' })
  sample(`${folder}/myPatient`, { position_id: 2, tabIndex }, { staff: 'tovimar-2' })
}
const patient = { medical_no: 'TJ202700001', name: '林小满' }
sample(`${folder}/patientDetail`, { ...patient, user_id: 101 }, { staff: 'tovimar-1' })
sample(`${folder}/medicalRecords`, patient, { staff: 'tovimar-1', title: '患者病情记录' })
sample(`${folder}/medicalDetail`, { order_id: 72005 }, { staff: 'tovimar-1' })
sample(`${folder}/medicalDetail`, { order_id: 72004, type: 'see' }, { staff: 'tovimar-1' })
for (const service_status of [0, 1]) {
  sample(`${folder}/recipeList`, { service_status }, { staff: 'tovimar-3' })
  sample(`${folder}/serviceItems`, { service_status }, { staff: 'tovimar-5' })
}
for (const medical_record_id of [74005, 74006])
  sample(`${folder}/recipeDetail`, { medical_record_id }, { staff: 'tovimar-3' })
for (const page of ['myComment', 'consultingNews']) sample(`${folder}/${page}`, {}, { staff: 'tovimar-1' })
sample(`${folder}/scanCode`, { position_id: 2 }, { staff: 'tovimar-2' })
sample(`${folder}/pharmacistWriteOff`, { clerk_code: '8000740060' }, { staff: 'tovimar-3' })
sample(`${folder}/techWriteOff`, { clerk_code: '8000740050' }, { staff: 'tovimar-5' })
sample('/customDesigns/Tovimar/scanDrug', {}, { title: '药品入库' })
const editor = (query: Record<string, string | number>) =>
  sample(`${folder}/prescribe`, query, { staff: 'tovimar-1' })
editor({ order_id: 72003, name: '林小满', flag: 1 })
editor({ order_id: 72004, record_id: 74004, name: '林建国', flag: 2 })
editor({ order_id: 72004, record_id: 74004, flag: 3 })
editor({ order_id: 72005, record_id: 74005, name: '林小满', flag: 4 })

const caller = (visit: Visit) => staff.tovimar.caller(visit)

// --- the session ---

/** What staff have changed their passwords to, by mobile. */
const passwords = slice(() => new Map<string, string>())

answer(staffLoginApi.logIn, ({ username, password }, visit) => {
  const person = staffByMobile(username)
  const known = visit.of(passwords).get(username) ?? demoPeople.shopper.password
  if (!person || password !== known) return refuseLogin({ ...demoPeople.shopper, mobile: staffLogins })
  return { access_store_token: staff.tovimar.tokenOf(person.id) }
})
answer(staffPasswordApi.sendCode, (_, visit) => {
  visit.msg = `演示验证码：${visit.of(smsCodes).send(caller(visit).shop_mobile)}`
  return null
})
answer(staffPasswordApi.change, ({ captcha, password }, visit) => {
  const { shop_mobile } = caller(visit)
  visit.of(smsCodes).use(shop_mobile, captcha)
  visit.of(passwords).set(shop_mobile, password)
  visit.msg = '密码已修改'
  return null
})

// --- who is seen today ---

const isKept = ({ paidAt, status }: Registration) => paidAt > 0 && status !== OrderStatus.cancelled
const here = (visit: Visit) => {
  const { store_id } = caller(visit)
  return visit.of(clinic).visits.filter((one) => one.storeId === store_id && isKept(one))
}
const own = (visit: Visit) => {
  const { user_id, position_id } = caller(visit)
  return here(visit).filter(({ doctor }) => position_id !== StaffPosition.doctor || doctor.id === user_id)
}
const isToday = ({ slot }: Registration, visit: Visit) => slot.date === dayText(visit.now)
/** Here, and not seen yet. */
const isQueuing = (one: Registration, visit: Visit) =>
  isToday(one, visit) && one.nurseId > 0 && !visit.of(clinic).recordsOf(one).length

answer(staffHomeApi.me, (_, visit) => {
  const { user_id, nickname, position_id, store_name } = caller(visit)
  return { user_id, nickname, position_id, store_name }
})
answer(staffHomeApi.day, (_, visit) => ({
  today_patient_num: own(visit).filter((one) => isToday(one, visit)).length,
  consultation_num: own(visit).filter((one) => isQueuing(one, visit)).length,
}))
answer(staffHomeApi.stores, (_, visit) =>
  clinicianById(caller(visit).user_id).posts.map(({ storeId }) => ({
    id: storeId,
    store_name: institution(storeId).name,
  })),
)

type Asked = QueryOf<typeof staffPatientApi.ofNurse>

function queue({ type, keyword = '', report, start_date, end_date, ...page }: Asked, visit: Visit) {
  const kind = Number(type)
  const isQueue = kind === 2 || Number(report) === 1
  const found = own(visit)
    .filter(({ patient }) => patient.name.includes(keyword))
    .filter((one) => (isQueue ? isQueuing(one, visit) : kind !== 1 || isToday(one, visit)))
    .filter(({ slot: { date } }) => (!start_date || date >= start_date) && (!end_date || date <= end_date))
    .toSorted((one, other) =>
      isQueue
        ? one.place - other.place
        : other.slot.date.localeCompare(one.slot.date) ||
          one.slot.id - other.slot.id ||
          one.place - other.place,
    )
  return paged(
    found.map((one) => registrationRow(one, visit.mall)),
    page,
  )
}
answer(staffPatientApi.ofDoctor, queue)
answer(staffPatientApi.ofNurse, queue)
answer(staffPatientApi.sortQueue, ({ ids }, visit) => {
  const sorted = ids.map((id) => visit.of(clinic).visit(visitOfRow(id)))
  const places = sorted.map(({ place }) => place).toSorted((one, other) => one - other)
  sorted.forEach((one, index) => (one.place = places[index] ?? one.place))
  visit.msg = '排序已保存'
  return null
})

answer(staffPatientApi.visits, ({ medical_no, ...asked }, visit) => {
  caller(visit)
  const patient = visit.of(patients).byNumber(medical_no)
  const found = visit
    .of(clinic)
    .visits.filter((one) => one.patient === patient && isKept(one))
    .filter(({ slot }) => isAskedFor(slot.date, asked, visit.mall))
    .toSorted((one, other) => other.createdAt - one.createdAt)
  return paged(
    found.map(({ id, createdAt, illness }) => ({
      id: id + 100,
      main_order_id: id,
      created_at: timeText(createdAt),
      ...(illness && { illness }),
    })),
    asked,
  )
})

answer(staffPatientApi.visit, ({ order_id }, visit) => {
  caller(visit)
  const { id, patient, doctor, slot, illness, album } = visit.of(clinic).visit(order_id)
  const { name, mobile, gender, age } = patient
  return {
    main_order_id: id,
    reserve_date_time: secondsOf(`${slot.date} ${slot.start_time}:00`),
    patient: { name, mobile, gender, age },
    doctor: { account: doctor.name },
    department: { name: departmentOf(doctor) },
    registration: { illness },
    ...(album.length && { album }),
  }
})
answer(staffPatientApi.saveAlbum, ({ order_id, album }, visit) => {
  caller(visit)
  visit.of(clinic).visit(order_id).album = album
  visit.msg = '上传成功'
  return null
})

// --- prescribing ---

const wayText = { [MedicineShipping.courier]: '快递', [MedicineShipping.clinic]: '线下服务' }

answer(prescriptionApi.sent, (page, visit) => {
  const { user_id, store_id } = caller(visit)
  const orders = visit
    .of(clinic)
    .orders.all.filter(({ record: { visit: on } }) => on.doctor.id === user_id && on.storeId === store_id)
    .toSorted((one, other) => other.record.createdAt - one.record.createdAt)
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
  const found = records.find(({ id }) => !Number(record_id) || id === Number(record_id))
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
  const hours = [
    [830, 1200],
    [845, 900],
    [1400, 1730],
    [845, 850],
  ] as const
  return Array.from({ length: 7 }, (_, ahead) => {
    const { date, week } = book.slot(doctor, (ahead + 1) * 2)
    const [start_time, end_time] = hours[ahead % hours.length] ?? hours[0]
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

// --- handing out ---

const inStore = (record: ClinicRecord, visit: Visit) => {
  const { store_id, position_id } = caller(visit)
  if (position_id !== StaffPosition.pharmacist) refuse('仅药师可以操作')
  return record.visit.storeId === store_id ? record : refuse('该处方不属于当前门店')
}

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
  const { address } =
    visit
      .of(clinic)
      .medicineOf(record)
      .find(({ kind }) => kind === 'sent') ?? {}
  const found = diagnosis(record)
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

// --- treating ---

answer(treatmentApi.list, ({ is_total, keyword = '', ...page }, visit) => {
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
  return visit.of(clinic).treat(clerk_code, Number(service_status), goods_attrs)
})

// --- what patients say ---

answer(staffCommentApi.list, (page, visit) =>
  paged(
    visit
      .of(clinic)
      .commentsFor(caller(visit))
      .map(({ id, userId, at, content, answer: reply_content }) => ({
        id,
        user: { nickname: nicknameOf(userId, visit.mall) },
        date: timeText(at),
        content,
        ...(reply_content && { reply_content }),
      })),
    page,
  ),
)
answer(staffCommentApi.reply, ({ id, reply_content }, visit) => {
  const comment = visit
    .of(clinic)
    .commentsFor(caller(visit))
    .find((one) => one.id === Number(id))
  if (!comment) return refuse('评价不存在')
  if (comment.answer) refuse('该评价已回复')
  comment.answer = reply_content
  visit.msg = '回复成功'
  return null
})
