/*
 * Declares the two calls of the points page: one for the member with sums by state of exchange,
 * one for the rewards, page by page and split by `settle_status`.
 */
import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/**
 * Unsettled is 0, so a test for truthiness would take it for no status.
 */
export const SettleStatus = { settled: 1, unsettled: 0 } as const
type SettleStatus = (typeof SettleStatus)[keyof typeof SettleStatus]

interface QuoltPage {
  user_info?: Member & { mobile?: string }
  exchanging_amount?: string
  success_amount?: string
  fail_amount?: string
  /** HTML of the mall. */
  rule_content?: string
}

/** Points for an order of somebody else. */
interface QuoltReward {
  id: number
  order_user?: Member | null
  reward_amount: string
  order_no?: string
  /**
   * Shown as it is, and the page also picks the tone by these exact words.
   */
  exchange_result?: string
  pay_time_text?: string
  settle_time_text?: string
  exchange_time_text?: string
}

export const quoltScoreApi = coreApi('quolt-score/v1/default', {
  getPageInfo: get<{}, QuoltPage>('page-info'),
  getRewardList: get<PageQuery & { settle_status: SettleStatus }, PageList<QuoltReward>>('reward-list'),
})
