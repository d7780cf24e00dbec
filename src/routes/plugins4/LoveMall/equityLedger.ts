import type { DateRange } from '@/components/calendar'
import type { LedgerFilter } from '@/modules/ledger/types'
import { withSign } from '@/modules/records/recordParts'
import type { PageQuery } from '@/utils/api/records/page'
import { handleTime } from '@/utils/values/dates'
import { loveMallApiMap, type DigitalEquityRow, type PointType } from './api'
import { pointName, type TextObj } from './texts'

/** What the movements of points can be narrowed to; the days are the calendar's. */
interface EquityPage extends PageQuery {
  start_at?: string
  end_at?: string
  collection_type?: number | ''
}

/** The server counts a day from its midnight in UTC. */
const dayStart = (day?: string) => (day ? Date.parse(day) : '')

/** The movements of one kind of points, or of all. */
export const equityRecords = (texts: () => TextObj, type?: PointType) => ({
  list: ({ page = 1, limit = 15, start_at, end_at, collection_type = '' }: EquityPage) =>
    loveMallApiMap.digitalEquityList({
      page,
      page_size: limit,
      type,
      start_at: dayStart(start_at),
      end_at: dayStart(end_at),
      collection_type,
    }),
  limit: 15,
  endsWithShortPage: true as const,
  row: (row: DigitalEquityRow) => ({
    title: pointName(row.type, texts()),
    time: handleTime(row.created_at),
    amount:
      row.collection_type === 1
        ? withSign('+', row.collection_num, 'good')
        : withSign('-', row.collection_num),
    note: row.description,
  }),
})

export const directions = [
  { name: '全部', query: { collection_type: 0 } },
  { name: '收入', query: { collection_type: 1 } },
  { name: '支出', query: { collection_type: 2 } },
]

export const equityFilters: readonly LedgerFilter<Omit<EquityPage, keyof PageQuery>>[] = [
  { kind: 'choice', title: '类型', options: directions },
  {
    kind: 'range',
    placeholder: '日期',
    query: ({ startDate, endDate }: DateRange) => ({ start_at: startDate, end_at: endDate }),
  },
  { kind: 'clear', name: '清空筛选' },
]
