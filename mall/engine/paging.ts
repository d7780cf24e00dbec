import type { PageQuery } from '@/utils/api/records/page'

/** The asked page of `rows`, as the mall's list calls answer. */
export function paged<Row>(rows: readonly Row[], { page, limit }: PageQuery = {}) {
  const size = Math.max(1, limit || 10)
  const at = Math.max(1, page || 1)
  return {
    list: rows.slice((at - 1) * size, at * size),
    page: at,
    page_count: Math.ceil(rows.length / size),
    row_count: rows.length,
  }
}
