import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Whose goods an agent's profit or loss comes from. */
export const BusinessType = { all: 0, fromAbove: 1, restocking: 2, members: 3 } as const
type BusinessType = (typeof BusinessType)[keyof typeof BusinessType]

export interface CloudStockReward {
  created_at: number
  from_user_id: number
  from_user_mobile: string
  goods_name: string
  num: number
  order_no: string
}

/** For an agent of the member's own level. */
export interface EqualLevelReward extends CloudStockReward {
  change_num?: Amount
  capital_type_text: string
  desc: string
}

export interface StockProfit extends CloudStockReward {
  money?: Amount
  type_text: string
}

type EqualLevelQuery = PageQuery & { active_name: 'noSettlement' | 'settlement'; month: string }
type ProfitQuery = PageQuery & { type: BusinessType; month: string }

export const cloudStockRewardApi = coreApi('cloud-stock/v1', {
  equalLevel: get<EqualLevelQuery, PageList<EqualLevelReward>>('cs-assets/equal-award-list', {
    showLoading: true,
  }),
  priceDifference: get<ProfitQuery, PageList<StockProfit>>('index/price-difference-profit-list', {
    showLoading: true,
  }),
  lost: get<ProfitQuery, PageList<StockProfit>>('index/loss-amount-list', { showLoading: true }),
})
