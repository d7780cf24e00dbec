import type { DateRange } from '@/components/calendar'

/** All lists of this add-on take a range of days as one text. */
export const dateFilter = {
  kind: 'range',
  query: ({ startDate, endDate }: DateRange) => ({ date: startDate && `${startDate},${endDate}` }),
} as const
