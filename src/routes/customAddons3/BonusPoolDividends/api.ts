import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** The two kinds of pools, and the tab of what they have paid. */
export const PoolType = { invitations: 0, consumption: 1, dividends: 2 } as const

export interface PoolUserData {
  /** Only the number 0 shows the tab of the first, and of the second, kind of pools. */
  is_hide_tab_type0?: number | string
  is_hide_tab_type1?: number | string
  /** Only the number 0 shows what that kind has paid. */
  is_hide_data_type0?: number | string
  is_hide_data_type1?: number | string
  data?: {
    invite_num: number
    total_amount: string
    /** Expected for the running period. */
    times_award: string
    total_award: string
    pool_type0_award: string
    pool_type1_award: string
  }
}

export interface BonusPool {
  id: number
  name: string
  grant_money: string
  user_num: number
  one_award: string
  rule?: { rule_text: string; show_btn?: boolean; btn_text?: string }[]
}

export interface PoolDividend {
  pool_name: string
  created_date: string
  money: string
}

export interface QualifyingGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: string
}

/** With the pool that the member is in now. */
type PoolList = PageList<BonusPool> & { my_pool?: { id?: number } | null }

export const bonusPoolDividendsApi = addonApi('bonus-pool-dividends/v1/default', {
  asSent: ['is_hide_data_type0', 'is_hide_data_type1', 'is_hide_tab_type0', 'is_hide_tab_type1'],
  getUserInfo: get<{}, PoolUserData>('user-data'),
  getPoolList: get<PageQuery & { type: 0 | 1 }, PoolList>('pool-list'),
  getCommissionList: get<PageQuery & { type: 2 }, PageList<PoolDividend>>('commission-list'),
  getGoodsList: get<PageQuery, PageList<QualifyingGoods>>('goods-list'),
})
