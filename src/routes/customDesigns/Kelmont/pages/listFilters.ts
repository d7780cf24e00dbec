import type { LedgerFilter } from '@/modules/ledger/types'

/** What the staff narrow their lists by; an empty field isn't sent. */
export interface Narrowed {
  keyword?: string
  start?: string
  end?: string
}

export const byWord = (placeholder: string): LedgerFilter<Narrowed> => ({
  kind: 'search',
  placeholder,
  query: (keyword) => ({ keyword: keyword || undefined }),
})

/** Up to today unless a last day is given. */
export const byDays = (maxDate?: string): LedgerFilter<Narrowed> => ({
  kind: 'period',
  options: [],
  maxDate,
  query: ({ startDate, endDate }) => ({ start: startDate || undefined, end: endDate || undefined }),
})
