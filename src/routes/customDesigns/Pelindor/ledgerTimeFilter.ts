import { dayAhead } from '@/utils/values/dates'

/** The days that a record of earnings is about. */
export function ledgerTimeFilter() {
  // The server takes a single day without leading zeros, and a week with the same weekday at both ends.
  const today = dayAhead(0).replaceAll('-0', '-')
  return {
    kind: 'period',
    options: [
      { name: '今天', days: 1, query: { time: today } },
      { name: '近七天', days: 8 },
    ],
    initial: 1,
    own: '自定义时间',
    query: ({ startDate, endDate }: { startDate: string; endDate: string }) => ({
      time: `${startDate},${endDate}`,
    }),
  } as const
}
