/*
 * Keeps the patients for whom members register, starting with two of the shopper's and seven
 * paired with friends. Some lookups stay within one member, others search everybody. A lookup of a
 * single patient that finds nothing is refused, so callers need no check for undefined.
 */
import type { Patient } from '@/routes/customDesigns/Tovimar/records/registrations'
import { refuse, slice, type Mall } from '../../engine'
import { demoPeople, friends } from '../people/people'

export interface ClinicPatient extends Patient {
  /** Who registers them. */
  userId: number
}

/**
 * Id 11 gives TJ202700011: as long as the ids are unique, so are these numbers.
 */
const numberOf = (id: number) => `TJ2027${String(id).padStart(5, '0')}`

const own: Omit<ClinicPatient, 'medical_no' | 'userId'>[] = [
  { id: 1, name: '林小满', mobile: '13800000001', id_no: '320102199205184321', age: 34, gender: 0 },
  { id: 2, name: '林建国', mobile: '13800000011', id_no: '320508195903121234', age: 67, gender: 1 },
]
/**
 * Paired with friends by position, so the order matters; where there is no friend, the mobile is
 * empty and the user id 0.
 */
const others = (
  [
    ['陈知意', '330102198806154320', 38, 0],
    ['赵晚晴', '330106199511024326', 31, 0],
    ['周树', '330102197906154331', 47, 1],
    ['孙橘', '330102198306154321', 43, 0],
    ['钱立夏', '330102198605064324', 40, 0],
    ['吴山', '330102199006154317', 36, 1],
    ['郑晴', '330102199406154328', 32, 0],
  ] as const
).map(([name, id_no, age, gender], index) => ({
  id: 11 + index,
  name,
  mobile: friends[index]?.mobile ?? '',
  id_no,
  age,
  gender,
}))

/** For whom members register: the newest first. */
class Patients {
  private all: ClinicPatient[] = [
    ...own.map((patient) => ({ ...patient, userId: demoPeople.shopper.user_id as number })),
    ...others.map((patient, index) => ({ ...patient, userId: friends[index]?.id ?? 0 })),
  ].map((patient) => ({ ...patient, medical_no: numberOf(patient.id) }))

  constructor(private readonly mall: Mall) {}

  of(userId: number) {
    return this.all.filter((one) => one.userId === userId)
  }

  find(id: number | string) {
    return this.all.find((one) => one.id === Number(id)) ?? refuse('就诊人不存在')
  }

  own(userId: number, id: number | string) {
    // Searches among the member's own, so another member's patient is refused just like a missing
    // one.
    return this.of(userId).find((one) => one.id === Number(id)) ?? refuse('就诊人不存在')
  }

  byNumber(medicalNo: string | undefined) {
    return this.all.find(({ medical_no }) => medical_no === medicalNo) ?? refuse('体检号不存在')
  }

  /**
   * Put in front, which keeps the newest first.
   */
  add(patient: Omit<ClinicPatient, 'id' | 'medical_no'>) {
    const id = this.mall.nextId()
    this.all = [{ ...patient, id, medical_no: numberOf(id) }, ...this.all]
  }
}

export const patients = slice((mall) => new Patients(mall))
