import { handleTime } from '@/utils/values/dates'
import type { IncomeLogRow } from './api'

export interface IncomeMonthGroup {
  /** As the mall names its total: "2027-01". */
  dataKey: string
  timeStr: string
  list: IncomeLogRow[]
}

/** The log cut into months. The one that was asked for is there in any case, as its header leads to the others. */
export function monthGroups(rows: readonly IncomeLogRow[], asked = ''): IncomeMonthGroup[] {
  const months = new Map<string, IncomeLogRow[]>(asked ? [[asked, []]] : [])
  for (const row of rows) {
    const month = handleTime(row.created_at, 'YYYY-MM')
    const list = months.get(month) ?? []
    list.push(row)
    months.set(month, list)
  }
  return [...months].map(([dataKey, list]) => ({
    dataKey,
    timeStr: handleTime(`${dataKey}-01`, 'YYYY年MM月'),
    list,
  }))
}
