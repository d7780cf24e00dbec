import type { OrderedGoods } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the orders of a reward are asked for: the orders alone, or what each of them brings. */
export const ListType = { orders: 1, rewards: 2 } as const
type ListType = (typeof ListType)[keyof typeof ListType]

export interface RewardRow {
  id: number
  title: string
  un_settled_count?: number
  summary?: { name: string; value: string | number }[]
}

export interface OrderRow {
  order?: OrderedGoods & { created_at: number }
}

export interface RewardDetail extends OrderRow {
  summary?: {
    /** Only the number 0 is none: "0.00" is told. */
    commission?: Amount
    integral?: number
    coupon?: { name: string; num: number }[]
    total_coupon_num?: number
  }
  unfreeze_remark?: string
}

type OfReward = PageQuery & { r_id: number }

export const rewardStatisticsApi = coreApi('rebate/v1/reward', {
  numbers: ['integral'],
  asSent: ['commission'],
  getUserInfo: get<{}, { un_settlement_count?: number }>('index'),
  getUnSettlementList: get<PageQuery, PageList<RewardRow>>('un-settlement-list'),
  getRewardList: get<PageQuery, PageList<RewardRow>>('reward-list'),
  getExpiredList: get<PageQuery, PageList<OrderRow>>('expired-list', { texts: ['num'] }),
  getUnSettlementOrderList: get<OfReward & { list_type: ListType }, PageList<RewardDetail>>(
    'un-settlement-order-list',
  ),
  getRewardOrderList: get<OfReward & { list_type: 2 }, PageList<RewardDetail>>('reward-order-list'),
})
