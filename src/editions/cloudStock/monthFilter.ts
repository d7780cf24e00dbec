/** The lists of an agent's movements are narrowed to a month alike. */
export const monthFilter = {
  kind: 'month',
  label: (month: string) => month || '点击筛选日期',
  query: (date: string) => ({ date }),
} as const
