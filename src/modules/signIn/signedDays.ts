import type { DayMark } from '@/components/calendar/MonthCalendar.vue'

export interface SignedDay {
  /** "2027-01-05" */
  date: string
  is_sign: boolean | number
}

export interface SignedMonth {
  sign_in_day: SignedDay[]
  /** Whether the person may sign in today. */
  can_sign: boolean | number
}

/** How the days of a month stand out. Today can still be signed, so it isn't missed. */
export function marksOf(days: readonly SignedDay[], today: string) {
  const mark = ({ date, is_sign }: SignedDay): DayMark | undefined => {
    if (is_sign) return 'done'
    return date < today ? 'missed' : undefined
  }
  return Object.fromEntries(days.map((day) => [day.date, mark(day)]))
}
