import type { PageList } from '@/utils/api/records/page'
import type { CallOptions, Endpoint } from '@/utils/server/contract'

/** A list that is asked for by how its sales stand: the records themselves don't say it. */
export function inState<Query extends { status: number }, Row extends object>(
  list: Endpoint<Query, PageList<Row>>,
) {
  return async (query: Query, options?: CallOptions): Promise<PageList<Row & { status: number }>> => {
    const page = await list(query, options)
    return { ...page, list: page.list.map((row) => ({ ...row, status: query.status })) }
  }
}
