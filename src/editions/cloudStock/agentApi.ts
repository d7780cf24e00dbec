import type { AccountTile } from '@/modules/records/recordParts'
import type { AgentBelow, StockAgent } from '@/utils/api/records/cloudStock'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'

export interface StockSupplier extends AgentBelow {
  level_name?: string
}

export interface WholesalerSummary {
  all_child_agent: number
  week_number: number
  month_number: number
  levels: { level: number; level_name: string }[]
}

export interface Wholesaler extends StockSupplier {
  created_at: Moment
  /** Pieces of all goods. */
  stock_good_counts?: number
}

interface StockMember {
  id: number
  nickname: string
  avatar_url?: string
}

export interface AgentStock {
  user?: StockMember | null
  level_name?: string
  total_stock_num: number
}

export interface HeldGoods {
  goods_id: number
  goods_name: string
  cover_pic: string
  /** Pieces in the cloud. */
  num: number
}

/** The agents above and below, and what those below hold. */
export const stockAgentApi = coreApi('cloud-stock/v1/agent-user', {
  numbers: ['all_child_agent', 'month_number', 'week_number'],
  /** Nobody for those whom the mall supplies itself. */
  supplier: get<{}, StockSupplier | null>('supplier'),
  wholesalerSummary: get<{}, WholesalerSummary>('wholesaler-summary'),
  /** `level` 0: of all levels. */
  wholesalers: get<PageQuery & { keyword: string; level: number }, PageList<Wholesaler>>('wholesaler-list'),
  stockSummary: get<{}, StockAgent & { account: AccountTile[] }>('stock-summary'),
  stocks: get<PageQuery, PageList<AgentStock>>('stock-list'),
  stock: get<PageQuery & { user_id: number }, PageList<HeldGoods> & AgentStock>('stock-detail'),
})
