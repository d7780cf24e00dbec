/** The fields of a list call; they arrive as text from a GET. */
export interface PagingQuery {
  page?: number | string
  limit?: number | string
}

export interface Paged<Row> {
  list: Row[]
  page: number
  page_count: number
  row_count: number
}

/** The asked page of `rows`, as the mall's list calls answer. */
export function paged<Row>(rows: readonly Row[], { page, limit }: PagingQuery = {}): Paged<Row> {
  const size = Math.max(1, Number(limit) || 10)
  const at = Math.max(1, Number(page) || 1)
  return {
    list: rows.slice((at - 1) * size, at * size),
    page: at,
    page_count: Math.ceil(rows.length / size),
    row_count: rows.length,
  }
}
