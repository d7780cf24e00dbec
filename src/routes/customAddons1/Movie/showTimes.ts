import { dayAhead, dayText, getWeek, handleTime, readDate, type Moment } from '@/utils/values/dates'

export const isToday = (moment: Moment) => dayText(moment) === dayAhead(0)

/** "今天 01-01", "明天 01-02", "周日 01-03". */
export function dayName(date: string) {
  const isTomorrow = dayText(date) === dayAhead(1)
  const near = isToday(date) ? '今天' : isTomorrow && '明天'
  return `${near || getWeek(date)} ${handleTime(date, 'MM-DD')}`
}

/** When a film of so many minutes is over. */
export const movieBreaks = (showTime: Moment, duration: number) =>
  handleTime(new Date(readDate(showTime).getTime() + duration * 60_000), 'HH:mm')
