import { reactive, watch } from 'vue'
import { people } from '@/modules/people/people'
import { openPage } from '@/platform/pages'
import { confirmed } from '@/utils/server/failure'
import { calculateAge } from '@/utils/values/dates'
import { patientApi } from '../api'

/** What the form's wheel sends for a woman; the server wants 0. */
const female = 2

/** The age that follows from the birth date in an identity card's number; nothing while that isn't typed whole. */
export function ageOf(idNumber: string) {
  const [, year, month, day] = /^.{6}(\d{4})(\d\d)(\d\d)./.exec(idNumber) ?? []
  const age = year ? calculateAge(`${year}-${month}-${day}`) : NaN
  return Number.isNaN(age) ? undefined : Math.max(0, age)
}

/** For whom a member registers and keeps records. */
export const patients = people({
  name: '就诊人',
  list: async () => ({ list: await patientApi.list() }),
  id: ({ id }) => id,
  line: ({ name, mobile }) => ({ title: `${name} ${mobile}` }),
  edit: () => openPage('/customDesigns/Tovimar/clientSide/register/addPatient'),
  values() {
    const typed = reactive({ name: '', mobile: '', id_no: '', age: '', gender: 0 })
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
  },
  fields: [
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
      kind: 'text',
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
  ],
  async save({ gender, ...typed }, _, page) {
    const sent = { ...typed, gender: gender === female ? 0 : 1 }
    await confirmed(patientApi.create.reply(sent, { showLoading: true }))
    page.backLater()
  },
})
