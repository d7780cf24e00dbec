/** Vant's calendars and wheels know a day by its midnight on the phone, whatever day it is in the mall. */
export const controlDate = (day: string) => new Date(day.replaceAll('-', '/'))

/** The day that was chosen there: "2027-01-05". */
export const dayOfControl = (date: Date) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 10)
