/** What list calls send; the server has its own number of rows when `limit` is absent. */
export interface PageQuery {
  page?: number
  limit?: number
}

/** One page of rows. Servers of different age tell the end by `page_count` or by `row_count`. */
export interface PageList<Row> {
  list: Row[]
  page?: number
  page_count?: number
  row_count?: number
}
