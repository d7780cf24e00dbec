import { loadDialog } from '@/platform/dialogs'
import { dayText } from '@/utils/values/dates'

/** Dates such as "2027-01-05"; both texts are empty when there is no limit. */
export interface DateRange {
  startDate: string
  endDate: string
}

export interface CalendarOptions {
  title?: string
  minDate?: string
  /** The last day that can be chosen; today when not given. */
  maxDate?: string
  /** What the two days are called: ['入住', '离店']. */
  ends?: readonly [first: string, last: string]
  /** Why a range won't do; the calendar tells it and stays open. */
  refuse?: (range: DateRange) => string | undefined
  /** There is nothing without days: "重置" empties the choice, and the calendar stays open. */
  isNeeded?: boolean
}

/** Lets the person choose a first and a last day. "重置" answers the empty range, closing the calendar answers nothing. */
export async function chooseDateRange(
  chosen: DateRange = { startDate: '', endDate: '' },
  {
    title = '选择日期',
    minDate = '1950-01-01',
    maxDate = dayText(new Date()),
    ...settings
  }: CalendarOptions = {},
) {
  return loadDialog<DateRange>(() => import('./RangeCalendar.vue'), {
    chosen,
    title,
    minDate,
    maxDate,
    ...settings,
  })
}
