/*
 * Reads one month of a staff member's schedule and saves single days in it. Both calls take the
 * user_name from the caller, not from the request, so a caller reaches no schedule but their own.
 */
import { kelmontScheduleApi } from '@/routes/customDesigns/Kelmont/pages/scheduleSetup/api'
import { answer, refuse } from '../../../engine'
import { dayText } from '../../../engine/format'
import { sample } from '../../../engine/samples'
import { schedules } from '../../../stock/courses/schedules'
import { staff } from '../../../stock/people/staff'

sample('/customDesigns/Kelmont/pages/scheduleSetup/scheduleSetup', {}, { staff: 'kelmont-4' })

answer(kelmontScheduleApi.month, ({ month }, visit) =>
  visit
    .of(schedules)
    .of(staff.kelmont.caller(visit).user_name)
    .filter(({ date }) => date.startsWith(month)),
)
answer(kelmontScheduleApi.save, ({ date, type, is_all_day, time_data }, visit) => {
  // The comparison is strict, so today itself can still be changed.
  if (date < dayText(visit.now)) refuse('已过期的日期不能修改')
  const day = { date, type: type, is_all_day: is_all_day, time_data }
  visit.of(schedules).save(staff.kelmont.caller(visit).user_name, day)
  visit.msg = '保存成功'
  return null
})
