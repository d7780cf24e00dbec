import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What somebody earns by: as an agent, by sharing, by bringing shops, or by customers who stay theirs. */
export type IncomeKind = 'agent' | 'share' | 'command' | 'lock'
/** The earnings of one shop or of one agent below the member. */
export type BranchKind = 'command_store' | 'command_agent' | 'agent'
/** The agents of a region, by how large it is. */
export type AgentLevel = 'province' | 'city' | 'district'

/** What can be withdrawn, who the member is, and how many shops and agents are below them. */
export interface CommissionSummary {
  total_commission: Amount
  role_name?: string
  store_number?: number | string
  province_name?: string
  province_number?: number | string
  city_name?: string
  city_number?: number | string
  district_name?: string
  district_number?: number | string
}

export interface CommissionLogRow {
  store_name?: string
  user?: { nickname?: string } | null
  goods_name: string
  money: Amount
  created_at: string
  commission_status_text: string
}

interface CommissionQuery extends PageQuery {
  type: string
  /** One day, or the first and the last with a comma between. */
  time: string
  /** -1 asks for all. */
  commission_status: number
  /** Of one shop or agent; 0 for the other. */
  store_id?: number
  agent_id?: number
}

/** A shop or an agent below the member. */
export interface EarningsBranch {
  id: number
  logo_img?: string
  store_name: string
  address?: string
  commission_money: Amount
}

/** `total`: what all of them have brought. */
export interface Branches extends PageList<EarningsBranch> {
  total: Amount
  count: number
}

export const earningsApi = coreApi('pelindor/v1/commission', {
  summary: get<{ type: string }, CommissionSummary>('get-service-data', { texts: ['type'] }),
  log: get<CommissionQuery, { list: PageList<CommissionLogRow> }>('log', { texts: ['type'] }),
  stores: get<PageQuery, Branches>('get-store-list'),
  agentStores: get<PageQuery, Branches>('get-agent-store-list'),
  agents: get<PageQuery & { type: AgentLevel; role: string }, Branches>('get-agent-list'),
})
