import type { ServiceDay } from '@/modules/booking/bookableDays'
import { dayAhead, handleTime, weekdayOf } from '@/utils/values/dates'
import type { OpeningTimes } from './api'

const daysAhead = 14
const stepMinutes = 30
const midnight = 24 * 60

const minutesOf = (time = '') => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number)
  return hours * 60 + minutes
}
const timeAt = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

/**
 * "09:00-10:00" is 09:00 and 09:30: at closing time nobody is served any more. Who closes at 00:00 or later is there
 * until midnight.
 */
function timesWithin(span: string) {
  const [opens = 0, closes = 0] = span.split('-').map(minutesOf)
  const times: string[] = []
  for (let at = opens; at < (closes > opens ? closes : midnight); at += stepMinutes) times.push(timeAt(at))
  return times
}

/** The times of the coming two weeks at which a service point receives people; days without any are left out. */
export function openDays(
  { business_day, business_hours = ['00:00-24:00'] }: OpeningTimes,
  now = new Date(),
): ServiceDay[] {
  const times = business_hours.flatMap(timesWithin)
  return Array.from({ length: daysAhead }, (_, ahead) => {
    const date = dayAhead(ahead, now)
    const isOpen = !business_day || business_day.includes(weekdayOf(date) || 7)
    const begun = ahead ? '' : handleTime(now, 'HH:mm')
    return { date, time_list: isOpen ? times.filter((time) => time > begun) : [] }
  }).filter(({ time_list }) => time_list.length)
}
