import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the mall has sold in a past period that its shareholders were paid for. */
interface Turnover {
  id: number
  start_time: string
  end_time: string
  revenue?: Amount
  /** How many shareholders have shared it. */
  num?: number
}

export const turnoverApi = coreApi('boss/v1/default', {
  past: get<PageQuery, PageList<Turnover>>('revenue-log'),
})
