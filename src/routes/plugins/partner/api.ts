import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A button or a tile of the shareholders' centre, as the mall arranges them. */
export interface CentreEntry {
  code: string
  title?: string
  /** 1: shown. */
  is_show: number
  /** The field of the centre's reply that holds the figure, and the page behind it, where the app doesn't know the code. */
  key?: string
  url?: string
}

/** What every dividend tells; each programme fills some of it. */
export interface Dividend {
  personal_performance?: Amount
  /** How many share it. */
  num?: number
  billing_cycle?: string
  total_performance?: Amount
  amount?: Amount
  total_amount?: Amount
  /** The turnover that was settled. */
  revenue?: Amount
  commission?: Amount
  /** The unit of `commission`. */
  money_msg?: string
  amounts?: Amount
}

export interface DividendRow extends Dividend {
  /** 1: permanent, 4: for performance, else extra. */
  type: number
  start_time?: string
  end_time?: string
}

/** The figures stand beside these fields, under the names that the arranged entries give. */
export interface ShareholderCentre {
  /** 0: holds no share. */
  is_boss: number
  tip_text?: string
  /** What the mall calls the programme. */
  custom_plugin_name?: string
  boss_page_index?: CentreEntry[]
  /** 1: dividends of the bonus pool have a list of their own. */
  is_prize_pool?: number
  nickname?: string
  user_id?: number
  avatar_url?: string
  list?: PageList<DividendRow>
  [figure: string]: unknown
}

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

export const shareholderApi = coreApi('v1/promotion/boss', {
  index: get<PageQuery, ShareholderCentre>('index', { texts: ['key'] }),
})
