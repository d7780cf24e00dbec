/*
 * Describes the two calls behind the order reward page: a summary of the member with frozen and
 * settled commission, and the paged log of single rewards. Amounts are optional in both, so
 * whoever shows them must cope with none.
 */
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface OrderRewardInfo {
  nickname: string
  avatar_url: string
  user_id: number
  /** Since when the member takes part; 0 while they don't. */
  created_at: string | number
  /** How many people they have below them. */
  team_num: number
  frozen_commission?: Amount
  commission?: Amount
}

interface OrderReward {
  commission?: Amount
  /**
   * Who placed the order. May be missing, in which case the page shows the order time by itself.
   */
  orderUser?: { avatar_url: string; nickname: string; id: number }
  order_time?: string
  goods_name: string
  pay_money?: Amount
  order_no: string
  /** 0: frozen. */
  status: number
}

export const listRewardApi = coreApi('list-reward/v1/default', {
  singles: ['orderUser'],
  summary: get<{}, OrderRewardInfo>('get-user-data', { showLoading: true }),
  rewards: get<PageQuery, PageList<OrderReward>>('get-log-list'),
})
