import type { DateRange } from '@/components/calendar'

/** `day` for records of all days, as staff and as patients ask for them. */
export const allDays = { staff: '999', patient: '' } as const

/** The last days by their code, days of the calendar, or both. */
export const recordDays = (all: string) =>
  ({
    kind: 'period',
    options: [
      { name: '全部', query: { day: all } },
      { name: '今日', query: { day: '0' } },
      { name: '昨天', query: { day: '-1' } },
      { name: '近3天', query: { day: '-3' } },
      { name: '近7天', query: { day: '-7' } },
      { name: '近30天', query: { day: '-30' } },
    ],
    initial: 0,
    ...calendarDays,
  }) as const

/** Days from the calendar, which ends on no day: patients are booked ahead. */
export const calendarDays = {
  minDate: '2000-01-01',
  maxDate: '2125-01-01',
  query: ({ startDate, endDate }: DateRange) => ({ start_date: startDate, end_date: endDate }),
} as const
