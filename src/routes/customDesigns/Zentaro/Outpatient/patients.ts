import { patientForm, sentGender, shownGender } from '@/modules/people/patientForm'
import { people } from '@/modules/people/people'
import { openPage } from '@/platform/pages'
import { listed, reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { useZentaroStore } from '../store'
import { patientApi } from '../api'
import { IdCardMask } from '../IdCardMask'

/** Has the store know the member's patients; as long as there is one, one of them is the current one. */
export async function loadPatients() {
  const token = getToken()
  const list = await listed(patientApi.list())
  // Arrived late, they are nobody's business who has logged in since.
  if (token !== getToken()) return list
  const zentaro = useZentaroStore()
  if (list.length) zentaro.setPatientList(list)
  else zentaro.removePatientInfo()
  return list
}

/** For whom a member books examinations and keeps reports: themselves, a child, a parent. */
export const patients = people({
  ...patientForm,
  name: '就诊人',
  list: async () => ({ list: await loadPatients() }),
  id: ({ patient_id }) => patient_id,
  line: ({ patient_id, name, idCardNo, mobile }) => ({
    title: name,
    status:
      patient_id === useZentaroStore().patientInfo?.patient_id
        ? { text: '当前就诊人', tone: 'own' }
        : undefined,
    lines: { 身份证号: IdCardMask(idCardNo), 手机号码: mobile },
  }),
  edit: (id) =>
    openPage(
      '/customDesigns/Zentaro/Outpatient/patient/edit',
      { id },
      { on: { refresh: () => void loadPatients().catch(reportFailure) } },
    ),
  async load(id) {
    const found = (await loadPatients()).find(({ patient_id }) => patient_id === id)
    const gender = found?.gender === undefined ? undefined : shownGender(found.gender)
    return { ...found, id_no: found?.idCardNo, gender }
  },
  async save({ gender, id_no, ...typed }, id, page) {
    const sent = { ...typed, idCardNo: id_no, gender: sentGender(gender) }
    await patientApi.save({ ...sent, patient_id: id }, { showLoading: true, showDone: '保存成功' })
    page.answer('refresh', undefined)
    page.backLater()
  },
  remove: (patient_id) => patientApi.remove({ patient_id }),
})

/** Asks for whom the pages act from now on. */
export async function swapPatient() {
  const zentaro = useZentaroStore()
  const chosen = await patients.choose(zentaro.patientInfo)
  if (chosen) zentaro.setPatientInfo(chosen)
}
