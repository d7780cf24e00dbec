import type { AgentHome } from '@/utils/api/records/cloudStock'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What an agent has earned in a month, such as "2027-01". */
interface MonthlyEarnings extends Pick<
  AgentHome,
  'agent_price' | 'agent_frozen_price' | 'agent_total_price'
> {
  month: string
}

export const cloudStockTwoApi = coreApi('cloud-stock-two/v1/default', {
  /** The latest month first; months without earnings are left out. */
  report: get<PageQuery, PageList<MonthlyEarnings>>('report'),
  index: get<{}, AgentHome>('index'),
})
