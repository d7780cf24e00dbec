/*
 * Declares the two GET calls behind the prize pool and the shapes of their replies: `index` tells
 * of the pool now running, `list` pages through past cycles.
 */
import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

export interface BonusPoolInfo {
  /**
   * Optional: without it the page shows an empty head.
   */
  pool_info?: {
    pool_name: string
    pool_amount?: string
    /** The member's own. */
    performance_amount?: string
    channel_performance_amount?: string
    cycle_no?: number
    freeze_end_time: string
  }
}

export interface BonusPoolRow {
  pool?: { name: string }
  dividend_amount: string
  cycle_no: number
  /** Of the whole channel. */
  cycle?: { pool_amount?: string; total_performance?: string }
  /** The member's own. */
  total_performance?: string
  /** In per cent. */
  proportion?: string
  settlement_time: number
}

/**
 * The fields under `numbers` are the ones the row type has as numbers, while amounts stay strings.
 */
export const performanceBonusPoolApi = coreApi('performance-bonus-pool/v1/default', {
  numbers: ['cycle_no', 'settlement_time'],
  getUserInfo: get<{}, BonusPoolInfo>('index'),
  getListData: get<PageQuery, PageList<BonusPoolRow>>('list'),
})
