/*
 * Lets the doctor choose a revisit on two wheels, sessions and their half hours, and writes the
 * choice into the draft. The days are fetched as soon as the doctor is known, and once more on a
 * tap if there are none yet.
 */
import { watch } from 'vue'
import { chooseOnWheels } from '@/components/wheels'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { reportFailure } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { prescriptionApi } from '../../api'
import type { RevisitDay } from '../../records/prescriptions'
import type { PrescriptionDraft } from './draft'
import { buildVisitTimeList } from './revisit'
import type { useDoctor } from './useDoctor'

/** When the patient comes again: a day on which the doctor is there, and a time of it. */
export function useRevisit(doctor: ReturnType<typeof useDoctor>, typed: PrescriptionDraft) {
  const page = usePage()
  let days: readonly RevisitDay[] = []

  async function getRevisitSchedule(showLoading = false) {
    // The schedule is asked for by the doctor's id, so without a doctor the days stay as they are.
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
    // The page may have been left while the requests ran; no wheels should open over the next one.
    if (page.isLeaving()) return
    if (!days.length) return doctor.data && toast('暂无可预约的复诊时间')
    // A day may have a session in the morning and another in the afternoon: the year leaves room for the time.
    const sessions = days.map((day, value) => ({ ...day, value, times: buildVisitTimeList(day) }))
    // The value is the session's place in the list, since two sessions can share a date.
    // "2027-01-05" is shown as "01-05".
    const options = sessions.map(({ date, week = '', value, times }) => ({
      text: `${date.replace(/^\d{4}-/, '')} ${times[0]} ${week}`,
      value,
      children: times.map((time) => ({ text: time, value: time })),
    }))
    // "2027-01-05 08:30:00" is cut to "2027-01-05 08:30" and split. An empty value matches no
    // session, so nothing is preselected.
    const [chosenDay, chosenTime = ''] = typed.next_visit_time.slice(0, 16).split(' ')
    const chosen = sessions.find(({ date, times }) => date === chosenDay && times.includes(chosenTime))
    const selected = chosen && [chosen.value, chosenTime]
    const [session, time] = (await chooseOnWheels(options, { title: '复诊时间', selected })) ?? []
    const day = sessions.find(({ value }) => value === session?.value)
    // Without a choice both are undefined, and the earlier time stays in the draft.
    if (!day || !time) return
    typed.next_visit_time = `${day.date} ${time.value}:00`
    typed.next_visit_time_display = `${day.date} ${day.week ?? ''} ${time.text}`
  })
  return { showVisitTimePicker }
}
