import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface RankAwardSummary {
  /** Only members who have it get this field: all settlement states then move up by one. */
  expect_award?: Amount
  wait_award: Amount
  total_award: Amount
  exp_award: Amount
}

export interface RankAwardFriend {
  avatar_url?: string
  level_name: string
  nickname: string
  mobile: string
  sale_award: Amount
  re_buy_award: Amount
  service_award: Amount
  total_price: Amount
}

/** What an award was paid for; anything else is an order. */
export const AwardType = { position: 1, noOrder: 2 } as const

export interface RankAwardLog {
  fromUser?: { avatar_url?: string; nickname?: string; id?: number } | null
  settle_status: number
  is_show_text: number
  show_text?: string
  is_show_timer: number
  exp_second: number
  type: number
  rank_text?: string
  order?: { order_no: string; created_at: number | string } | null
  desc?: string
  award_type_text: string
  money: Amount
}

export interface RankAwardPoint {
  id: number
  rank_text: string
  /** The deepest level that is unlocked, counted in orders. */
  free_deep: number
}

export interface RankAwardLevel {
  deep_text: string
  /** It is unlocked. */
  is_free: boolean | number
  free_rule: { rule_text: string; is_check: boolean | number }[]
}

/** `status`: the place of the settlement state among those that the page offers. */
type StatusQuery = PageQuery & { status: number }
type Waiting = { wait_count?: number }

export const rankAwardApi = addonApi('rank-award/v1', {
  numbers: ['free_deep', 'is_show_text'],
  /** Both days of a period, joined by a comma. */
  getUserInfo: get<{ date?: string }, { data?: RankAwardSummary } | null>('user/user-data'),
  getFriendList: get<StatusQuery, PageList<RankAwardFriend> & Waiting>('user/list'),
  getAwardLogList: get<StatusQuery, PageList<RankAwardLog> & Waiting>('award-log/list'),
  getRankList: get<StatusQuery, RankAwardPoint[]>('rank/list'),
  getFreeRule: get<{ rank_id: number }, RankAwardLevel[] | null>('rank/free-rule'),
})
