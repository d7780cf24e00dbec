import {
  staffCommentApi,
  staffHomeApi,
  staffLoginApi,
  staffPasswordApi,
  staffPatientApi,
} from '@/routes/customDesigns/Tovimar/api'
import { StaffPosition } from '@/routes/customDesigns/Tovimar/records/clinics'
import { OrderStatus } from '@/utils/api/records/order'
import type { QueryOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { patients } from '../../../stock/clinic/patients'
import {
  departmentOf,
  isAskedFor,
  nicknameOf,
  registrationRow,
  secondsOf,
  visitOfRow,
} from '../../../stock/clinic/replies'
import { clinicianById, founder, institution, staffByMobile, staffLogins } from '../../../stock/clinic/team'
import { newestFirst, type Registration } from '../../../stock/clinic/visits'
import { clinic } from '../../../stock/clinic/clinic'
import { demoPeople } from '../../../stock/people/people'
import { refuseLogin } from '../../../stock/people/callers'
import { staff } from '../../../stock/people/staff'
import { staffPasswords } from '../../staffPasswords'
import { applications } from './entry'

const folder = '/customDesigns/Tovimar/doctorSide'
sample(`${folder}/login`, {}, { title: '诊所员工登录' })
for (const role of ['tovimar-1', 'tovimar-2', 'tovimar-3', 'tovimar-5'] as const)
  sample(`${folder}/index`, {}, { staff: role })
sample(`${folder}/setting`, {}, { staff: 'tovimar-1' })
sample(`${folder}/changePwd`, {}, { staff: 'tovimar-1' })
for (const tabIndex of [0, 1, 9]) {
  sample(`${folder}/myPatient`, { position_id: 1, tabIndex }, { staff: 'tovimar-1' })
  sample(`${folder}/myPatient`, { position_id: 2, tabIndex }, { staff: 'tovimar-2' })
}
const patient = { medical_no: 'TJ202700001', name: '林小满' }
sample(`${folder}/patientDetail`, { ...patient, user_id: 101 }, { staff: 'tovimar-1' })
sample(`${folder}/medicalRecords`, patient, { staff: 'tovimar-1', title: '患者病情记录' })
sample(`${folder}/medicalDetail`, { order_id: 72005 }, { staff: 'tovimar-1' })
sample(`${folder}/medicalDetail`, { order_id: 72004, type: 'see' }, { staff: 'tovimar-1' })
for (const page of ['myComment', 'consultingNews']) sample(`${folder}/${page}`, {}, { staff: 'tovimar-1' })
sample(`${folder}/scanCode`, { position_id: 2 }, { staff: 'tovimar-2' })
sample('/customDesigns/Tovimar/scanDrug', {}, { title: '药品入库' })

export const caller = (visit: Visit) => staff.tovimar.caller(visit)

// --- the session ---

const isPassword = staffPasswords(staffPasswordApi, (visit) => caller(visit).shop_mobile)

answer(staffLoginApi.logIn, ({ username, password }, visit) => {
  const isOpened = visit.of(applications).opened.some(({ account }) => account === username)
  const person = staffByMobile(username) ?? (isOpened ? clinicianById(founder) : undefined)
  if (!person || !isPassword(username, password, visit))
    return refuseLogin({ ...demoPeople.shopper, mobile: staffLogins })
  return { access_store_token: staff.tovimar.tokenOf(person.id) }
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
  const kind = type
  const isQueue = kind === 2 || report === 1
  const found = own(visit)
    .filter(({ patient }) => patient.name.includes(keyword))
    .filter((one) => (isQueue ? isQueuing(one, visit) : kind !== 1 || isToday(one, visit)))
    .filter(({ slot: { date } }) => isBetween(date, start_date, end_date))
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
    .toSorted(newestFirst)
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
    .find((one) => one.id === id)
  if (!comment) return refuse('评价不存在')
  if (comment.answer) refuse('该评价已回复')
  comment.answer = reply_content
  visit.msg = '回复成功'
  return null
})
