import type { DateRange } from '@/components/calendar'

export const dateFilter = {
  kind: 'range',
  placeholder: '开始时间 至 结束时间',
  query: ({ startDate, endDate }: DateRange) => ({ start_date: startDate, end_date: endDate }),
} as const
