import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { Dividend } from '@/utils/api/records/shareholder'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface Member {
  avatar_url?: string
  nickname?: string
  id?: number
}

export interface PoolDividend extends Dividend {
  start_at?: string
  end_at?: string
  user?: Member | null
}

export const bonusPoolApi = coreApi('boss/v1/default', {
  dividends: get<PageQuery, PageList<PoolDividend>>('pool-prize-log'),
})

export interface CapSummary {
  level_name?: string
  /** What a shareholder may receive beyond the ordinary dividend. */
  extra_limit_price?: Amount
}

/** A change of that cap. */
export interface ExtraCapLog {
  id: number
  /** 0: for a member whom the shareholder has recommended, else for orders. */
  type: number
  old_money?: Amount
  money?: Amount
  after_money?: Amount
}

export interface ExtraCapLogs {
  list: PageList<ExtraCapLog>
  /** What each type of change is called. */
  money_change_type_map?: Record<number, string>
}

/** Who or what stands behind a change. */
export interface CapSource {
  created_at: number
  user?: Member | null
  order?: { order_no?: string; pay_money?: Amount; user?: Member | null } | null
}

export const bossApi = addonApi('boss/v1/default', {
  getUserData: get<{}, CapSummary>('data'),
  getBonusList: get<PageQuery & { id: number }, ExtraCapLogs>('extra-log'),
  getBonusDetailList: get<PageQuery & { log_id: number }, PageList<CapSource>>('extra-detail'),
})
