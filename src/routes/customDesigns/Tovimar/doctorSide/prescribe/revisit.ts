import type { RevisitDay } from '../../records/prescriptions'

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** The half hours in which a doctor sees patients again. A schedule too short for one offers its first full hour. */
export function buildVisitTimeList({ start_time: start, end_time: end }: RevisitDay) {
  const [firstHour, lastHour] = [Math.floor(start / 100), Math.floor(end / 100)]
  const times: string[] = []
  for (let hour = firstHour; hour <= lastHour; hour += 1)
    for (const minute of [0, 30]) {
      const time = hour * 100 + minute
      if (time >= start && time <= end) times.push(`${twoDigits(hour)}:${twoDigits(minute)}`)
    }
  return times.length ? times : [`${twoDigits(firstHour)}:00`]
}
