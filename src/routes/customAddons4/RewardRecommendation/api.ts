import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

export const SettlementStatus = { settled: 1, pending: 2 } as const
type SettlementStatus = (typeof SettlementStatus)[keyof typeof SettlementStatus]

export interface RecommendationInfo {
  unsettled_score: number
  score: number
  /** The most points that one order brings. */
  max_price?: number
}

export interface RecommendationRow {
  order_no: string
  score: number
  /** Who ordered. */
  user?: { avatar_url: string; nickname: string; id: number }
  order?: {
    goods_price: string
    created_at: number
    detail: { pic_url: string; goods_name: string; num: number }[]
  }
}

export const rewardRecommendationApi = coreApi('reward-recommendation/v1/default', {
  numbers: ['max_price', 'unsettled_score'],
  getUserInfo: get<{}, RecommendationInfo>('index'),
  getListData: get<PageQuery & { settlement_status: SettlementStatus }, PageList<RecommendationRow>>('list'),
})
