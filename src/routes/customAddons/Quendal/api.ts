import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface DailyWageMember {
  nickname: string
  user?: { id: number; avatar_url: string }
  /** Together they tell when it is paid. */
  desc?: string
  settle_time?: string
}

/** What the list is narrowed to; a record's own `status` counts differently. */
export const DividendFilter = { all: 0, settled: 1, waiting: 2, paid: 3 } as const
type DividendFilter = (typeof DividendFilter)[keyof typeof DividendFilter]

/** Anything else has been paid. */
export const DividendStatus = { waiting: 0, settled: 1 } as const

interface DailyDividend {
  id?: number
  commission?: Amount
  send_time?: number
  reward_time?: number
  status: number
}

export const dailyWageApi = coreApi('daily-wage/v1/capital-log', {
  numbers: ['reward_time', 'send_time'],
  summary: get<{}, DailyWageMember>('get-user-data'),
  dividends: get<PageQuery & { type: DividendFilter }, PageList<DailyDividend>>('index', {
    showLoading: true,
  }),
})
