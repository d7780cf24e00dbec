import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface RebateUserData {
  total_reward_time: number
  total_reward: string
}

export interface RebateRuleRow {
  id?: number
  name?: string
  /** The member meets the condition. */
  can_join?: boolean
  /** Paid each time that the target is reached. */
  reward_money?: string
  /** Towards the next reward, in pieces and in per cent. */
  current_goods_num?: number
  target_goods_num?: number
  current_progress?: number
  /** The lowest level that takes part. */
  target_user_level_text?: string
  has_reward_time?: number
}

interface RebateRewardRow {
  id?: number
  name?: string
  target_goods_num?: number
  settlement_time_text?: string
  reward_money?: string
}

interface RebateGoodsRow {
  id: number
  cover_pic: string
  goods_name: string
  price: string
  sales_num?: number
}

export interface RebateOrderRow {
  order?: {
    order_no?: string
    created_at: number
    pay_money?: string
    /** Who ordered. */
    user?: Member | null
  }
  goods?: { cover_pic: string; goods_name: string; goods_num?: number }[]
}

export const groupOrderRebateApi = coreApi('group-order-rebate/v1/default', {
  numbers: ['total_reward_time'],
  getUserData: get<{}, RebateUserData>('index'),
  getRuleList: get<PageQuery, PageList<RebateRuleRow>>('rule-list'),
  getRewardList: get<PageQuery, PageList<RebateRewardRow>>('reward-list'),
  getCapitalOrder: get<PageQuery & { rule_id: number | string }, PageList<RebateGoodsRow>>('get-goods-list'),
  getRewardDetail: get<{ id: number }, RebateOrderRow[]>('reward-detail'),
})
