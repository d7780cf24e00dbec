/** Cents as the mall's replies write money: 12800 is "128.00". */
export function priceText(cents: number) {
  return (cents / 100).toFixed(2)
}

/** Cents of an amount as it is typed, or written in a reply: "12.5" is 1250. */
export function readCents(amount: number | string) {
  return Math.round(Number(amount) * 100)
}

export const minuteMs = 60_000
export const hourMs = 3_600_000
export const dayMs = 86_400_000
/** How far the mall's own clock is ahead. */
const chinaMs = 8 * hourMs

/** A time as the mall's replies write it, on the mall's own clock: "2027-01-01 10:00:00". */
export function timeText(ms: number) {
  return new Date(ms + chinaMs).toISOString().slice(0, 19).replace('T', ' ')
}

/** The day of a time there: "2027-01-01". */
export const dayText = (ms: number) => timeText(ms).slice(0, 10)

/** Whether a day lies between two others, both included; where one is missing there is no limit. */
export const isBetween = (day: string, first?: string, last?: string) =>
  (!first || day >= first) && (!last || day <= last)

/** When the day of a time began there. Campaigns count from it, so that their clocks run on from visit to visit. */
export const midnightOf = (ms: number) => ms - ((ms + chinaMs) % dayMs)
