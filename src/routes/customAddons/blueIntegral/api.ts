import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface BlueScoreChange {
  /** A code of the reply's `from_type`. */
  from_type: string
  /** "add" is a gain. */
  change_type: string
  /** With its sign, as the mall writes it. */
  change_num?: Amount
  order_no: string
  created_at: string
}

interface BlueScoreLog extends PageList<BlueScoreChange> {
  total_integral: Amount
  /** What the codes of the changes mean. */
  from_type: Record<string, string>
}

export const blueScoreApi = coreApi('blue-score/v1/index', {
  texts: ['from_type'],
  changes: get<PageQuery, BlueScoreLog>('index', { showLoading: true }),
})
