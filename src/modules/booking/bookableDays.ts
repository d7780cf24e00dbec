import { dayAhead, dayMs, getWeek, handleTime, readDate } from '@/utils/values/dates'

/** A day as servers send it: with slots of which some are taken, or with the free times alone. */
export interface ServiceDay {
  /** "2027-01-05" */
  date: string
  week_day?: string
  /** 1: it can be booked. */
  is_reserve?: number
  time_list?: readonly (string | { time: string; is_reserve: number })[]
}

export interface BookableDay {
  date: string
  week_day: string
  times: readonly { time: string; isFree: boolean }[]
  isFree: boolean
}

/** A minute of a day: "2027-01-05", "周二", "09:30". */
export interface Appointment {
  date: string
  week_day: string
  time: string
}

/** Servers send nothing where nobody has a free day. */
export function bookableDays(days: readonly ServiceDay[] | null): BookableDay[] {
  return (days ?? []).map(({ date, week_day, is_reserve, time_list }) => {
    const times = (time_list ?? []).map((slot) =>
      typeof slot === 'string'
        ? { time: slot, isFree: true }
        : { time: slot.time, isFree: slot.is_reserve === 1 },
    )
    const isFree = is_reserve !== 0 && times.some((slot) => slot.isFree)
    return { date, week_day: week_day || getWeek(date), times, isFree }
  })
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

function minutesFrom(hour: number) {
  return Array.from({ length: Math.max(0, 24 - hour) * 60 }, (_, minute) => ({
    time: `${twoDigits(hour + Math.floor(minute / 60))}:${twoDigits(minute % 60)}`,
    isFree: true,
  }))
}

/** Where nobody keeps a calendar: each minute of the coming days, from the next full hour on. */
export function comingDays(count = 7, now = new Date()): BookableDay[] {
  return Array.from({ length: count }, (_, ahead) => {
    const date = dayAhead(ahead, now)
    const times = minutesFrom(ahead ? 0 : Number(handleTime(now, 'HH')) + 1)
    return { date, week_day: getWeek(date), times, isFree: times.length > 0 }
  })
}

/** The wished day and time as far as they are free: else that day's first time; without a wish the first of all. */
export function freeAppointment(
  days: readonly BookableDay[],
  wish: { date?: string; time?: string } = {},
): Appointment | undefined {
  const day = days.find(({ date, isFree }) => isFree && (!wish.date || date === wish.date))
  const free = day?.times.filter(({ isFree }) => isFree) ?? []
  const slot = free.find(({ time }) => time === wish.time) ?? free[0]
  return day && slot && { date: day.date, week_day: day.week_day, time: slot.time }
}

/** "周二 09:30"; more than a week ahead the day's name would mislead: "2027-01-25 09:30". */
export function appointmentText({ date, week_day, time }: Appointment, now = new Date()) {
  const daysAhead = Math.ceil((readDate(date).getTime() - now.getTime()) / dayMs)
  return `${daysAhead > 7 ? date : week_day} ${time}`
}

/** "2027-01-05（周二）09:30", as orders show it. */
export const formalAppointment = ({ date, week_day, time }: Appointment) => `${date}（${week_day}）${time}`
