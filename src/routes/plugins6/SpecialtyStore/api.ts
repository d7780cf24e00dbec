import type { AccountTile } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface SpecialtyStoreInfo {
  avatar_url: string
  nickname: string
  user_id: number
  level_name?: string
  accountList: AccountTile[]
}

/** What a store is paid for the performance of all. */
interface StoreSubsidy {
  achievement: Amount
  /** With its sign. */
  store_subsidy_radio: string
  bonus_money: Amount
  /** How many were paid. */
  bonus_num: number
  created_at: number
  is_settlement: number
}

/** What a store is paid for one order. */
interface OrderReward {
  order_no: string
  order_money: Amount
  money: Amount
  created_at: number
  status: string
  /** Colours `status`. */
  status_type: number
}

interface MarketPerformance {
  achievement: Amount
  team_num: number
}

export const specialtyStoreApi = coreApi('specialty-store/v1/default', {
  texts: ['status'],
  info: get<{}, SpecialtyStoreInfo>('index'),
  subsidies: get<PageQuery, PageList<StoreSubsidy>>('subsidy-list'),
  rewards: get<PageQuery, PageList<OrderReward>>('reward-list'),
  performance: get<PageQuery, PageList<MarketPerformance>>('performance-list'),
})
