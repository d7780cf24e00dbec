import { examinationApi, healthApi, staffPatientApi } from '@/routes/customDesigns/Tovimar/api'
import { coreApi } from '@/utils/server/addonApi'
import { get, type DataOf } from '@/utils/server/contract'
import { answer, refuse, type Visit } from '../../../engine'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { examinationRecord, health, reportTypes } from '../../../stock/clinic/health'
import { patients } from '../../../stock/clinic/patients'
import { isAskedFor } from '../../../stock/clinic/replies'
import { people } from '../../../stock/people/people'
import { staff } from '../../../stock/people/staff'

const folder = '/customDesigns/Tovimar/clientSide/healthAssets'
sample(`${folder}/otherDetail`, { id: 1 })
sample(`${folder}/otherDetail`, { id: 2, listType: 2, medical_no: 'TJ202700002' }, { staff: 'tovimar-1' })
const ofPatient = { id: 'TJ202700001', user_id: 101 }
for (const page of ['healthData', 'healthyCabin']) {
  sample(`${folder}/${page}`)
  sample(`${folder}/${page}`, ofPatient, { staff: 'tovimar-1' })
}
for (const [code, name] of Object.entries({ 9999: '步数', 30: '血压', 50: '体温' }))
  sample(`${folder}/dataDetail`, { code, name })
sample(`${folder}/dataDetail`, { code: 500, name: '睡眠', ...ofPatient }, { staff: 'tovimar-1' })

/** Whose data are asked for: a patient's by the staff, else one's own. */
function measuredOf(medicalNo: string | undefined, visit: Visit) {
  if (!medicalNo || medicalNo === '0') return visit.user.user_id
  staff.tovimar.caller(visit)
  const { userId, mobile } = visit.of(patients).byNumber(medicalNo)
  // Watch and cabin know members: what they measured isn't their father's, whom they register, too.
  return visit.of(people).known(userId)?.mobile === mobile ? userId : 0
}

/** Both are asked for by one path. */
const { measured } = coreApi('', {
  measured: get<
    { source: 0 | 1; medical_no?: string },
    DataOf<typeof healthApi.watch> | DataOf<typeof healthApi.cabin>
  >(healthApi.watch.path, { numbers: ['source'] }),
})
answer(measured, ({ source, medical_no }, visit) => {
  const userId = measuredOf(medical_no, visit)
  return source === 1 ? visit.of(health).cabin(userId) : visit.of(health).watch(userId)
})
answer(healthApi.metric, ({ type, day, day_type, medical_no }, visit) =>
  visit.of(health).metric(measuredOf(medical_no, visit), type, day, day_type === 2),
)
answer(examinationApi.uploadWatch, ({ type, record }, visit) => {
  visit.of(health).upload(visit.user.user_id, type, record)
  return null
})

// --- reports of other institutions ---

answer(examinationApi.types, () => reportTypes)
answer(examinationApi.list, ({ medical_no, ...asked }, visit) => {
  const found = visit
    .of(health)
    .reportsOf(
      ({ patient, ExamDate }) =>
        patient.userId === visit.user.user_id &&
        (!medical_no || patient.medical_no === medical_no) &&
        isAskedFor(ExamDate, asked, visit.mall),
    )
  return paged(found.map(examinationRecord), asked)
})
answer(examinationApi.detail, ({ id }, visit) => {
  const report = visit.of(health).report(id)
  return report.patient.userId === visit.user.user_id ? examinationRecord(report) : refuse('报告不存在')
})
answer(examinationApi.create, (form, visit) => {
  const { userId } = visit.of(patients).byNumber(form.medical_no)
  if (userId !== visit.user.user_id) refuse('就诊人不存在')
  visit.of(health).addReport(form)
  visit.msg = '添加成功'
  return null
})

answer(staffPatientApi.examinations, ({ medical_no, ...asked }, visit) => {
  staff.tovimar.caller(visit)
  const found = visit
    .of(health)
    .reportsOf(
      ({ patient, ExamDate }) => patient.medical_no === medical_no && isAskedFor(ExamDate, asked, visit.mall),
    )
  return paged(found.map(examinationRecord), asked)
})
answer(staffPatientApi.examination, ({ id, medical_no }, visit) => {
  staff.tovimar.caller(visit)
  const report = visit.of(health).report(id)
  return report.patient.medical_no === medical_no ? examinationRecord(report) : refuse('报告不存在')
})
