import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a member gets for orders of the goods that they have selected for the mall. */
interface SelectorCommission {
  /** When it is settled, in words. */
  settlement_time?: string
  frozen_commission?: Amount
  commission?: Amount
  total_commission?: Amount
}

/** What the list is narrowed to. */
export const RewardFilter = { all: -1, unsettled: 0, settled: 1 } as const
type RewardFilter = (typeof RewardFilter)[keyof typeof RewardFilter]

interface SelectorReward {
  id: number
  order?: { order_no: string }
  settlement_time_text: string
  reward_money?: Amount
  /** 1: settled. */
  settlement_status: number | string
  settlement_status_text: string
}

interface BoundGoods {
  created_at_text?: string
  goods?: { cover_pic: string; goods_name: string; price?: Amount }
  statistics?: { num: number }
}

export const productSelectorApi = coreApi('product-selector/v1/default', {
  numbers: ['total'],
  asSent: ['settlement_status'],
  summary: get<{}, SelectorCommission>('index'),
  rewards: get<PageQuery & { type: RewardFilter }, PageList<SelectorReward>>('reward-list', {
    showLoading: true,
  }),
  goodsTotal: get<{}, { total: number }>('bind-goods-index'),
  goods: get<PageQuery, PageList<BoundGoods>>('bind-goods-list', { showLoading: true }),
})
