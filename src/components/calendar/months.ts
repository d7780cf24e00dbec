import { handleTime } from '@/utils/values/dates'

/** The month that lies `by` months after "2027-01". */
export function shiftMonth(month: string, by: number) {
  const [year = 0, number = 1] = month.split('-').map(Number)
  return handleTime(new Date(year, number - 1 + by, 1), 'YYYY-MM')
}

/** The days of a month such as "2027-01-05", and how many cells stay blank before the first when weeks begin on Sunday. */
export function daysOf(month: string) {
  const [year = 0, number = 1] = month.split('-').map(Number)
  const count = new Date(year, number, 0).getDate()
  const days = Array.from({ length: count }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`)
  return { blanks: new Date(year, number - 1, 1).getDay(), days }
}
