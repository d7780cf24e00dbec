import { reactive, watch } from 'vue'
import type { Fields } from '@/modules/form/useForm'
import { calculateAge } from '@/utils/values/dates'

/** What the form's wheel has for a woman; servers want 0. */
const female = 2

export interface PatientForm {
  name: string
  mobile: string
  id_no: string
  age: string
  gender: number
}

/** The age that follows from the birth date in an identity card's number; nothing while that isn't typed whole. */
export function ageOf(idNumber: string) {
  const [, year, month, day] = /^.{6}(\d{4})(\d\d)(\d\d)./.exec(idNumber) ?? []
  const age = year ? calculateAge(`${year}-${month}-${day}`) : NaN
  return Number.isNaN(age) ? undefined : Math.max(0, age)
}

/** Of the wheel as servers keep it, and back. */
export const sentGender = (chosen: number) => (chosen === female ? 0 : 1)
export const shownGender = (kept: number | string) => (Number(kept) === 1 ? 1 : female)

function values() {
  const typed = reactive<PatientForm>({ name: '', mobile: '', id_no: '', age: '', gender: 0 })
  watch(
    () => typed.id_no,
    (idNumber) => {
      const age = ageOf(idNumber)
      if (age !== undefined) typed.age = String(age)
    },
  )
  watch(
    () => typed.age,
    (age) => {
      if (Number(age) > 120) typed.age = '120'
    },
  )
  return typed
}

const fields: Fields<PatientForm> = [
  {
    kind: 'text',
    name: 'name',
    label: '姓名',
    placeholder: '请输入姓名',
    required: '姓名不能为空',
    maxlength: 20,
  },
  {
    kind: 'mobile',
    name: 'mobile',
    label: '手机号码',
    placeholder: '请输入手机号码',
    required: '手机号码不能为空',
  },
  {
    kind: 'account',
    name: 'id_no',
    label: '身份证号',
    placeholder: '请输入身份证号',
    required: '身份证号不能为空',
    maxlength: 20,
  },
  {
    kind: 'digits',
    name: 'age',
    label: '年龄',
    placeholder: '请输入年龄',
    required: '年龄不能为空',
    maxlength: 3,
  },
  {
    kind: 'select',
    name: 'gender',
    label: '性别',
    placeholder: '请选择性别',
    required: '性别不能为空',
    options: [
      { text: '男', value: 1 },
      { text: '女', value: female },
    ],
  },
]

/** What clinics ask about a new patient: `people({ name: '就诊人', ...patientForm, … })`. */
export const patientForm = { values, fields }
