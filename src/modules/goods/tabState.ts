import type { PageList } from '@/utils/api/records/page'
import type { Endpoint } from '@/utils/server/contract'

/** A list that is asked for by how its sales stand: the records themselves don't say it. */
export function inState<Query extends { status: number }, Row extends object>(
  list: Endpoint<Query, PageList<Row>>,
) {
  return async (query: Query): Promise<PageList<Row & { status: number }>> => {
    const page = await list(query)
    // Servers leave gaps in their lists, and an empty one out.
    const rows = (page.list ?? []).filter(Boolean)
    return { ...page, list: rows.map((row) => ({ ...row, status: query.status })) }
  }
}
