/** The month that lies `by` months after "2027-01". */
export function shiftMonth(month: string, by: number) {
  const [year = 0, number = 1] = month.split('-').map(Number)
  return new Date(Date.UTC(year, number - 1 + by)).toISOString().slice(0, 7)
}

/** The days of a month such as "2027-01-05", and how many cells stay blank before the first when weeks begin on Sunday. */
export function daysOf(month: string) {
  const [year = 0, number = 1] = month.split('-').map(Number)
  const count = new Date(Date.UTC(year, number, 0)).getUTCDate()
  const days = Array.from({ length: count }, (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`)
  return { blanks: new Date(Date.UTC(year, number - 1)).getUTCDay(), days }
}
