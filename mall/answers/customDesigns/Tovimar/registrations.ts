import { clinicOrderApi, registrationApi } from '@/routes/customDesigns/Tovimar/api'
import { StaffPosition, type Doctor } from '@/routes/customDesigns/Tovimar/records/clinics'
import { answer, refuse } from '../../../engine'
import { distanceText, nearestFirst } from '../../../engine/distance'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { patients } from '../../../stock/clinic/patients'
import { departmentOf, faceOf, institutionRecord } from '../../../stock/clinic/replies'
import {
  clinicianById,
  clinicians,
  departments,
  diaries,
  institution,
  institutions,
  positionNames,
  worksIn,
  type Clinician,
} from '../../../stock/clinic/team'
import { clinic } from '../../../stock/clinic/clinic'

const folder = '/customDesigns/Tovimar/clientSide'
const doctorsOf = { patient_id: 2, store_id: 1 }
sample(`${folder}/register/index`, {}, { title: '诊所挂号' })
sample(`${folder}/register/department`, { id: 1, name: '青禾中医诊所', patient_id: 2 })
sample(`${folder}/register/timeSelect`, { id: 1, name: '中医科', ...doctorsOf })
sample(`${folder}/register/reserveSubmit`, {
  params: JSON.stringify({ ...doctorsOf, department_id: 1, doctor_id: 1, time_id: 1_000_004 }),
})

answer(registrationApi.institutions, ({ keyword = '', lat, lng, ...page }) => {
  const isWanted = (id: number, name: string) =>
    name.includes(keyword) ||
    clinicians.some((one) => worksIn(one, id, StaffPosition.doctor) && one.name.includes(keyword))
  const found = institutions.filter(({ id, name }) => isWanted(id, name))
  return paged(
    nearestFirst(found, { latitude: lat, longitude: lng }).map(({ one, metres }) => ({
      ...institutionRecord(one),
      // Nobody is told how far it is from a place that isn't known.
      ...(lat && { distance: distanceText(metres) }),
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
    .filter(({ id }) => !patient_id || id === patient_id)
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
    .filter((one) => worksIn(one, store_id, StaffPosition.doctor) && one.departmentId === department_id)
    .map((one) => {
      const { user_id, account, avatar_url, job_title } = doctorRecord(one)
      const book = visit.of(diaries)
      const schedules = book.slotsOf(one).map((slot) => ({ ...slot, quantity: book.placesIn(one, slot) }))
      return {
        user_id,
        account,
        avatar_url,
        job_title,
        position: { name: positionNames[StaffPosition.doctor] },
        ...(schedules.length && { schedules }),
      }
    }),
}))

answer(registrationApi.preview, ({ doctor_id, patient_id, store_id, time_id }, visit) => {
  const doctor = clinicianById(doctor_id)
  const slot = visit
    .of(diaries)
    .slotsOf(doctor)
    .find(({ id }) => id === time_id)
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
  if (!worksIn(doctor, storeId, StaffPosition.doctor)) refuse('该医生不在此门诊出诊')
  const slot = visit.of(diaries).book(doctor, time_id)
  const { registrations } = visit.of(clinic)
  const made = visit.of(clinic).register({ patient, doctor, storeId, slot, illness })
  const trade = registrations.bill(made.id, visit)
  return {
    surplus_second: registrations.secondsToPay(made),
    transaction: { ...trade, order_ids: [made.id], rand_rule: [] },
  }
})
