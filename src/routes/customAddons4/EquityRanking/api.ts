import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const EquityType = { added: 1, deducted: 2, direct: 3, indirect: 4, consumption: 5 } as const

export interface OwnRank {
  /** What the mall calls a unit. */
  custom_name?: string
  level_name?: string
  rank?: number
  /** Units that are missing to the next place. */
  difference?: number
  model?: { user_id: number; total_equity: number }
}

export interface RankingRow {
  rank: number
  model?: {
    user_id: number
    total_equity: number
    user_level_text?: string
    user?: { nickname: string; avatar_url: string }
  }
}

export interface EquityRanking {
  user_data?: OwnRank
  /** HTML. */
  rule?: string
  rank_list?: RankingRow[]
}

export interface EquityRecord {
  id: number
  type: number
  change_type: string
  change_num: number
  created_at: number
  is_settlement_text: string
}

/** Where units came from: an order, or people who were invited. */
export interface EquityOrigin {
  user_level_text?: string
  order?: {
    id: number
    order_no: string
    user?: Member
    detail?: { num: number; goods?: { goods_name: string; cover_pic: string } }[]
    created_at: number
    pay_money: string
  }
  contributions?: { childUser?: Member }[]
}

export const equityRankingApi = coreApi('equity-ranking/v1/default', {
  numbers: ['change_num', 'difference', 'total_equity'],
  getEquityData: get<{}, EquityRanking>('index'),
  getEquityList: get<PageQuery, PageList<EquityRecord>>('equity-list'),
  getEquityDetail: get<{ id: number }, EquityOrigin>('equity-detail'),
})
