import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const HelpRankRewardType = { join: 1, lucky: 2, gift: 3 } as const
export type HelpRankRewardType = (typeof HelpRankRewardType)[keyof typeof HelpRankRewardType]

export interface HelpRankUserData {
  /** What the mall calls its points. */
  score_name: string
  total_join_num: number
  total_rank_num: number
  /** In points. */
  total_gift_reward: Amount
  total_reward_money: Amount
}

/** Two amounts of money and one of points. */
interface Awards {
  help_reward: Amount
  join_reward: Amount
  gift_reward: Amount
}

export interface HelpRankActivity extends Awards {
  id: number
  name: string
  /** What the member has been paid in this activity. */
  user?: Partial<Awards> | null
}

interface HelpRankPosition {
  activity_name: string
  order_no: string
  created_at: number | string
  expect_reward_type: HelpRankRewardType
  rank: number
  expect_reward_money: Amount
}

export interface HelpRankReward {
  created_at: number | string
  /** Points for a gift, else money. */
  reward_money: Amount
  reward_type: HelpRankRewardType
  activity_name: string
  order_no: string
  rank: number
  /** The positions that led to a lucky award, in their order. */
  rank_tree?: number[] | null
}

interface HelpRankGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

export const helpRankApi = addonApi('help-rank/v1/rank', {
  numbers: ['rank_tree'],
  getUserInfo: get<{}, HelpRankUserData>('get-user-data'),
  getActivityList: get<PageQuery, PageList<HelpRankActivity>>('get-activity-list'),
  getRankList: get<PageQuery, PageList<HelpRankPosition>>('get-rank-list'),
  getUserRewardLog: get<PageQuery, PageList<HelpRankReward>>('get-user-reward-log'),
  getActivityGoods: get<PageQuery & { activity_id: number | string }, PageList<HelpRankGoods>>(
    'get-activity-goods',
  ),
})
