import type { CardPeriod } from './records'

/** What figures are asked for. */
export const periods: readonly { name: string; period: CardPeriod }[] = [
  { name: '全部', period: 'all' },
  { name: '今日', period: 'today' },
  { name: '近7天', period: 'week' },
  { name: '近30天', period: 'month' },
]
