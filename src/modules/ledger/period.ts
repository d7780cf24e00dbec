import type { DateRange } from '@/components/calendar'
import { dayAhead } from '@/utils/values/dates'
import type { AnyFilter } from './types'

type Period = Extract<AnyFilter, { kind: 'period' }>

const rangeMark = ' 至 '
export const rangeText = ({ startDate, endDate }: DateRange) => startDate && startDate + rangeMark + endDate
export function rangeOf(text: string): DateRange {
  const [startDate = '', endDate = ''] = text.split(rangeMark)
  return { startDate, endDate }
}

/** So many days up to today. */
const lastDays = (days: number): DateRange => ({ startDate: dayAhead(1 - days), endDate: dayAhead(0) })

const optionMark = '|'
/** What a period is set to, as text: the place of an option, days of the calendar, or both. */
export const periodText = (place: number | undefined, days?: DateRange) =>
  `${place ?? ''}${optionMark}${days ? rangeText(days) : ''}`

/** What is set of a period, or what it starts with: its option, what was chosen in the calendar, and the days that follow. */
export function periodOf({ options, initial }: Period, set?: string) {
  const isSet = set && set !== periodText(undefined)
  const [place = '', range = ''] = (isSet ? set : periodText(initial)).split(optionMark)
  const option = place === '' ? undefined : options[Number(place)]
  const chosen = rangeOf(range)
  return { option, chosen, days: range || !option?.days ? chosen : lastDays(option.days) }
}
