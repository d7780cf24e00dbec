/** How one page of a list is asked for, and where its rows and the end of the list stand in the answer. */

export interface PageRequest {
  page: number
  limit: number
}

type Rows<Row> = Row[] | { list?: Row[]; page_count?: number | string; row_count?: number | string }

/** A reply of the usual shapes. */
export interface PagedData<Row> {
  list?: Rows<Row>
  detail_list?: Rows<Row>
  page?: number | string
  page_count?: number | string
  row_count?: number | string
  total?: number | string
}

/** The rows' type in a reply of the usual shapes. */
export type RowOf<Data> = Data extends { list?: readonly (infer Row)[] }
  ? Row
  : Data extends { list?: { list?: readonly (infer Row)[] } }
    ? Row
    : Data extends { detail_list?: readonly (infer Row)[] }
      ? Row
      : Data extends { detail_list?: { list?: readonly (infer Row)[] } }
        ? Row
        : unknown

export function usualRows<Row>(data: PagedData<Row> | undefined): Row[] {
  const list = data?.list ?? data?.detail_list
  return (Array.isArray(list) ? list : list?.list) ?? []
}

/** Nothing for a count that the server left empty, or wrote in words. */
function readCount(count: number | string | null | undefined) {
  return count === undefined || count === null || count === '' || isNaN(Number(count))
    ? undefined
    : Number(count)
}

export function usualCounts<Row>(data: PagedData<Row> | undefined) {
  const list = data?.list ?? data?.detail_list
  const counts = Array.isArray(list) ? data : { ...data, ...list }
  return { pages: readCount(counts?.page_count), rows: readCount(counts?.row_count ?? counts?.total) }
}
