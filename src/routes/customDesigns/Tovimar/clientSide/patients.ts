import { patientForm, sentGender } from '@/modules/people/patientForm'
import { people } from '@/modules/people/people'
import { openPage } from '@/platform/pages'
import { emitAppEvent } from '@/utils/page/eventHub'
import { listed } from '@/utils/server/failure'
import { patientApi } from '../api'
import type { Patient } from '../records/registrations'

/** For whom a member registers and keeps records. */
export const patients = people({
  ...patientForm,
  name: '就诊人',
  list: async () => ({ list: await listed(patientApi.list()) }),
  id: ({ id }) => id,
  line: ({ name, mobile }) => ({ title: [name, mobile].filter(Boolean).join(' ') }),
  edit: () => openPage('/customDesigns/Tovimar/clientSide/register/addPatient'),
  async save({ gender, ...typed }, _, page) {
    emitAppEvent('patientSent', typed.id_no)
    await patientApi.create({ ...typed, gender: sentGender(gender) }, { showLoading: true, showDone: true })
    page.backLater()
  },
})

/** With whom a page begins: who is named, else the first of the list. */
export const firstPatient = (all: readonly Patient[], medicalNo: string | undefined) =>
  all.find(({ medical_no }) => medical_no === medicalNo) ?? all[0]
