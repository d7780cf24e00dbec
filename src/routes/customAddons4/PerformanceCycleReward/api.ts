/*
 * Declares the calls of the cycle reward pages: a member's totals, the rewards, the entries of one
 * grant and the people of a channel. A reward row is the link between them, as its `grant_id` is
 * what `getAwardLogList` asks for and its `id` goes to `getUserList` as `award_id`.
 */
import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/**
 * Sent as the `type` of `getRewardList`. The type of the same name below is the union of these
 * values, 0 | 1 | 2, so another number doesn't compile.
 */
export const RewardFilter = { all: 0, unsettled: 1, settled: 2 } as const
type RewardFilter = (typeof RewardFilter)[keyof typeof RewardFilter]

export interface CycleRewardInfo {
  all_income?: string
  not_settlement_income?: string
  settlemented_income?: string
  level_name?: string
  /** In words. */
  settlement_cycle?: string
}

export interface CycleRewardRow {
  id: number
  grant_id: number
  award_date?: string
  /** Whether it is settled. */
  status?: boolean
  status_text?: string
  team_num?: number
  /** 1: who has contributed can be looked up. */
  is_show_btn?: number
  total_perform?: string
  /** In per cent. */
  ratio?: number
  money?: string
}

interface GrantRewardSummary {
  total_award?: string
  award_cycle?: string
  award_channel?: string
  award_peer?: string
}

interface GrantRewardLogRow {
  award_date?: string
  award_source?: string
  award_type?: string
  money?: string
}

interface ChannelCount {
  name?: string
  value?: number
}

interface ChannelMemberRow {
  /** Has left the channel. */
  is_out?: boolean
  user?: Member | null
  level_name?: string
  /** What they have contributed. */
  perform?: string
}

/**
 * The sums come beside the page of entries and may be missing, so a reader needs a fallback.
 */
type RewardLog = PageList<GrantRewardLogRow> & { topData?: GrantRewardSummary }
/**
 * Here `topData` is an array with a count for each name, not a single object as in `RewardLog`.
 */
type ChannelMembers = PageList<ChannelMemberRow> & { topData?: ChannelCount[] }

export const performanceCycleRewardApi = addonApi('performance-cycle-reward/v1/performance', {
  numbers: ['ratio', 'value'],
  texts: ['award_type'],
  getUserInfo: get<{}, CycleRewardInfo>('user-info'),
  getRewardList: get<PageQuery & { type: RewardFilter }, PageList<CycleRewardRow>>('reward-list'),
  getAwardLogList: get<PageQuery & { grant_id: number; keyword: string }, RewardLog>('reward-detail'),
  getUserList: get<PageQuery & { award_id: number; keyword: string }, ChannelMembers>('user-list'),
})
