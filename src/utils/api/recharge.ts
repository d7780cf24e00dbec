import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { AssetLogRow } from './records/assets'
import type { PageList, PageQuery } from './records/page'

/** What comes with a recharge. */
export type RechargeGift =
  | { type: 'balance' | 'score'; data: number | string; name: string }
  | { type: 'coupon'; data: { id: number; name: string; num: number }[] }

/** The gifts from an amount on. */
export interface GiftTier {
  num: number | string
  data: RechargeGift[]
}

export interface RechargeActivity {
  give_info?: GiftTier[]
  /** 0: by one recharge; 1: by several together. */
  give_cond?: number
  give_desc?: string
}

export interface RechargeConfig {
  is_open_recharge: number
  min_recharge_num?: number | string
  /** Set: any amount may be typed. */
  is_user_recharge_num?: number
  /** An empty list without an activity. */
  active?: RechargeActivity | []
}

export interface RechargeSettings {
  /** Missing in a mall without recharges. */
  config?: RechargeConfig
  /** The amounts on offer, in yuan. */
  nums?: number[]
  balance?: string
  is_open_recharge_offline?: number
}

export interface RechargeQuery extends PageQuery {
  type?: string
  start_date?: string
  end_date?: string
}

export const rechargeApi = coreApi('v1/user/balance', {
  texts: ['from_type'],
  create: post<{ money: string }, { trade_no: string; trade_id: number }>('recharge', { once: false }),
  records: get<RechargeQuery, PageList<AssetLogRow>>('recharge-list', { texts: ['type'] }),
})
