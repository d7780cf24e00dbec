import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What the lists are asked for; a record says 1 when it is settled. */
export const SettlementFilter = { all: 0, unsettled: 1, settled: 2 } as const
type SettlementFilter = (typeof SettlementFilter)[keyof typeof SettlementFilter]

/** Anything else takes part as a merchant. */
export const individual = 1

export interface ExclusivePool {
  type?: number
  individual_text?: string
  merchant_text?: string
  rank?: number
  total_reward_money?: string
  /** Points that are missing to a place that is rewarded. */
  from_reward?: number
}

export interface CycleResult {
  grant?: { end_time: number; total_award_money: string }
  total_service_charge: number
  rank: number
  store?: { store_name: string }
  reward?: string
  is_settlement: number
}

export interface ScoreEntry {
  grant?: { settlement_period: string; end_time: number }
  storeOrder?: { order_no: string }
  /** Who bought. */
  user?: Member
  store?: { store_name: string }
  /** Whom the points are given to. */
  rewardUser?: Member
  service_charge: number
  is_settlement: number
}

type ListQuery = PageQuery & { settlement_status: SettlementFilter }

export const exclusivePoolApi = coreApi('exclusive-pool/v1/default', {
  numbers: ['end_time', 'from_reward', 'service_charge', 'total_service_charge'],
  summary: get<{}, ExclusivePool>('index'),
  cycles: get<ListQuery, PageList<CycleResult>>('list'),
  scores: get<ListQuery, PageList<ScoreEntry>>('log-list'),
})
