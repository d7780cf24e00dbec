/** The days that a record of earnings is about. */
export function ledgerTimeFilter() {
  const now = new Date()
  // The server takes a single day without leading zeros, and a week with the same weekday at both ends.
  const today = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join('-')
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
