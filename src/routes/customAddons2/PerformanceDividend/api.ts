/*
 * Describes the requests for a member's dividend totals and for the dividends by period. The list
 * reply carries, beside its rows, the mall's names for the awards, so a page can label them
 * without another request.
 */
import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

/** What the list is narrowed to; a record's own `is_settlement` counts differently. */
export const SettleFilter = { all: 0, unsettled: 1, settled: 2 } as const
/**
 * Comes down to 0, 1 or 2, taken from the constant above, so that the query accepts no other
 * number.
 */
type SettleFilter = (typeof SettleFilter)[keyof typeof SettleFilter]

interface PerformanceDividendInfo {
  total_award_money: string
  total_achievement_sum: string
  total_weight: number
  current_weight: number
}

interface PerformanceDividendRow {
  settlement_period: string
  /** 1: settled. */
  is_settlement: number
  is_settlement_text: string
  achievement_sum: string
  weight: number
  /**
   * Optional, since a period may come without any award.
   */
  actual_award_detail?: { commission: string; score: number; digital: string }
}

/** The mall's names of what is paid beside money. */
interface AwardNames {
  score_mall_name?: string
  digital_mall_name?: string
}

export const performanceDividendApi = addonApi('performance-dividend/v1/default', {
  numbers: ['current_weight', 'total_weight', 'weight'],
  getPerformanceInfo: get<{}, PerformanceDividendInfo>('index'),
  getPerformanceList: get<
    PageQuery & { settle_status: SettleFilter },
    PageList<PerformanceDividendRow> & AwardNames
  >('list'),
})
