import type { PatientEntry } from '@/routes/customDesigns/Zentaro/api'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople, friends } from '../people/people'

export interface OutpatientPatient extends PatientEntry {
  patient_id: number
  /** Who has registered them. */
  userId: number
  /** Their member no longer keeps them; the clinics know whom they have seen. */
  isGone?: boolean
}

const { shopper } = demoPeople
const [first, second] = friends

/** Whom members have registered at the outpatient clinics; the newcomer has nobody yet. */
class Patients {
  readonly all: OutpatientPatient[] = [
    {
      patient_id: 1,
      name: '林小满',
      mobile: shopper.mobile,
      idCardNo: '320102199205184321',
      age: 34,
      gender: 0,
      userId: shopper.user_id,
    },
    {
      patient_id: 2,
      name: '林建国',
      mobile: '13800000011',
      idCardNo: '320508195903121234',
      age: '67',
      gender: 1,
      userId: shopper.user_id,
    },
    {
      patient_id: 3,
      name: '陈知意',
      mobile: first.mobile,
      idCardNo: '330102198806154320',
      age: 38,
      gender: 0,
      userId: first.id,
    },
    {
      patient_id: 4,
      name: '赵晚晴',
      mobile: second?.mobile ?? '',
      idCardNo: '330106199511024326',
      age: 31,
      gender: 0,
      userId: second?.id ?? 0,
    },
  ]

  constructor(private readonly mall: Mall) {}

  of(userId: number) {
    return this.all.filter((patient) => patient.userId === userId && !patient.isGone)
  }

  find(id: number | string) {
    return this.all.find(({ patient_id }) => patient_id === Number(id)) ?? refuse('就诊人不存在')
  }

  /** Nobody else's is there for a member. */
  own(userId: number, id: number | string) {
    const found = this.find(id)
    return this.of(userId).includes(found) ? found : refuse('就诊人不存在')
  }

  save(userId: number, { patient_id, ...typed }: PatientEntry) {
    if (!/^1\d{10}$/.test(typed.mobile)) refuse('请输入正确的手机号码')
    if (!/^\d{17}[\dX]$/i.test(typed.idCardNo)) refuse('请输入正确的身份证号')
    if (patient_id) Object.assign(this.own(userId, patient_id), typed)
    else this.all.push({ ...typed, patient_id: this.mall.nextId(), userId })
  }

  remove(userId: number, id: number | string) {
    this.own(userId, id).isGone = true
  }
}

export const outpatients = slice((mall) => new Patients(mall))

/** A patient as the clinics' replies tell of them. */
export const patientRecord = ({ userId: _user, isGone: _gone, ...patient }: OutpatientPatient) => patient
