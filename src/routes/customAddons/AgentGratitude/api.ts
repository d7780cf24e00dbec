import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface GratitudeInfo {
  /** Whether the member takes part. */
  is_enable?: boolean | number
  settled_money?: Amount
  unsettled_money?: Amount
  total_money?: Amount
}

/** What the list is narrowed to. */
export const IncomeFilter = { all: 0, settled: 1, unsettled: 2 } as const
type IncomeFilter = (typeof IncomeFilter)[keyof typeof IncomeFilter]

/** What an agent got for somebody's order. */
interface GratitudeIncome {
  user?: Member | null
  created_at: number
  goods_name?: string
  goods_price?: Amount
  money?: Amount
  order_no?: string
  award_name?: string
}

export const agentGratitudeApi = coreApi('agent-gratitude/v1/default', {
  /** Nothing for who has no part in it. */
  info: get<{}, GratitudeInfo | null>('index'),
  incomes: get<PageQuery & { type: IncomeFilter }, PageList<GratitudeIncome>>('list'),
})
