import { openDialog } from '@/platform/dialogs'
import { handleTime } from '@/utils/dates'

/** Dates such as "2027-01-05"; both texts are empty when there is no limit. */
export interface DateRange {
  startDate: string
  endDate: string
}

interface CalendarOptions {
  title?: string
  minDate?: string
  /** The last day that can be chosen; today when not given. */
  maxDate?: string
}

async function openCalendar(type: 'single' | 'range', chosen: string[], options: CalendarOptions) {
  const { default: CalendarPopup } = await import('./CalendarPopup.vue')
  const usual = { title: '选择日期', minDate: '1950-01-01', maxDate: handleTime(new Date(), 'YYYY-MM-DD') }
  return openDialog<string[]>(CalendarPopup, { type, chosen, ...usual, ...options })
}

/** Lets the person choose a first and a last day. "重置" answers the empty range, closing the calendar answers nothing. */
export async function chooseDateRange(
  { startDate, endDate }: DateRange = { startDate: '', endDate: '' },
  options: CalendarOptions = {},
): Promise<DateRange | undefined> {
  const dates = await openCalendar('range', startDate && endDate ? [startDate, endDate] : [], options)
  return dates && { startDate: dates[0] ?? '', endDate: dates[1] ?? '' }
}

/** Lets the person choose one day; "重置" answers an empty text. */
export async function chooseDate(date = '', options: CalendarOptions = {}): Promise<string | undefined> {
  const dates = await openCalendar('single', [date], options)
  return dates && (dates[0] ?? '')
}
