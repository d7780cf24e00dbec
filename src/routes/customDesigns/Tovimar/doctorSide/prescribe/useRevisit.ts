import { watch } from 'vue'
import { chooseOnWheels } from '@/components/wheels'
import { toast } from '@/platform/toast'
import { reportFailure } from '@/utils/server/failure'
import { useSubmit } from '@/utils/server/useSubmit'
import { prescriptionApi } from '../../api'
import type { RevisitDay } from '../../records/prescriptions'
import type { PrescriptionDraft } from './draft'
import { buildVisitTimeList } from './revisit'
import type { useDoctor } from './useDoctor'

/** When the patient comes again: a day on which the doctor is there, and a time of it. */
export function useRevisit(doctor: ReturnType<typeof useDoctor>, typed: PrescriptionDraft) {
  let days: readonly RevisitDay[] = []

  async function getRevisitSchedule(showLoading = false) {
    if (!doctor.data) return
    const { user_id: doctor_id } = doctor.data
    days = (await prescriptionApi.revisitDays({ doctor_id }, { showLoading })) ?? []
  }
  watch(
    () => doctor.data,
    () => void getRevisitSchedule().catch(reportFailure),
  )

  const { submit: showVisitTimePicker } = useSubmit(async () => {
    if (!doctor.data) await doctor.load()
    if (!days.length) await getRevisitSchedule(true)
    if (!days.length) return doctor.data && toast('暂无可预约的复诊时间')
    const options = days.map((day) => ({
      text: `${day.date} ${day.week ?? ''}`,
      value: day.date,
      children: buildVisitTimeList(day).map((time) => ({ text: time, value: time })),
    }))
    const selected = typed.next_visit_time.slice(0, 16).split(' ')
    const [day, time] = (await chooseOnWheels(options, { title: '复诊时间', selected })) ?? []
    if (!day || !time) return
    typed.next_visit_time = `${day.value} ${time.value}:00`
    typed.next_visit_time_display = `${day.text} ${time.text}`
  })
  return { showVisitTimePicker }
}
