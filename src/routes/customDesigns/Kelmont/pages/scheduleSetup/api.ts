import { get, post } from '@/utils/server/contract'
import { kelmontStaff } from '@/utils/session/backOffices'
import type { TimeRange } from '@/utils/values/timeRanges'

export const ScheduleType = { free: 1, resting: 2 } as const

/** How somebody can be planned for on one day. */
export interface DaySchedule {
  /** "2027-01-05" */
  date: string
  /** `ScheduleType` */
  type: number
  /** 1: the times don't count. */
  is_all_day: number
  time_data: TimeRange[]
}

export const kelmontScheduleApi = kelmontStaff.api('kelmont/v2/schedule', {
  /** The days that have a schedule. */
  month: get<{ month: string }, DaySchedule[] | null>('list'),
  save: post<DaySchedule, null>('save', { once: false }),
})
