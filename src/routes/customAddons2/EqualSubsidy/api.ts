/*
 * Describes the two calls behind the subsidy page: one for the totals, settled and unsettled, and
 * one for the paged records. Both kinds of total come as commission, points and digital currency,
 * of which only the points are numbers.
 */
import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

/** What the list is narrowed to; a record's own `settle_status` counts differently. */
export const SettleFilter = { all: 0, unsettled: 1, settled: 2 } as const

interface EqualSubsidyInfo {
  total_commission: string
  total_score: number
  total_digital: string
  total_unsettle_commission: string
  total_unsettle_score: number
  total_unsettle_digital: string
}

interface EqualSubsidyRow {
  order_no: string
  /** 0: not settled. */
  settle_status: number
  settle_status_text: string
  commission: string
  score: number
  digital: string
  reward_type_text: string
  source_text: string
  created_at: number
}

type SettleFilter = (typeof SettleFilter)[keyof typeof SettleFilter]

/**
 * The list requires a filter, so asking for everything means sending 0, not leaving it out.
 */
export const equalSubsidyApi = addonApi('equal-subsidy/v1/default', {
  numbers: ['total_score', 'total_unsettle_score'],
  getEqualInfo: get<{}, EqualSubsidyInfo>('index'),
  getEqualList: get<PageQuery & { settle_status: SettleFilter }, PageList<EqualSubsidyRow>>('list'),
})
