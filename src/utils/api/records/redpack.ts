import type { Amount } from '@/utils/values/money'
import type { PageList } from './page'

/** The kinds of red packets that a member has: frozen ones turn into active ones, which can be spent. */
export const RedpackKind = { frozen: 1, active: 2 } as const

export interface RedpackChange {
  /** Both are codes, whose words stand beside the list. */
  from_type: number | string
  redpack_wallet_type: number | string
  desc?: string
  created_at: number | string
  /** 1: income. */
  direction: number
  num?: Amount
}

export interface RedpackAccount {
  /** What the mall calls its red packets. */
  redpack_name: string
  frozen_redpack?: Amount
  redpack?: Amount
  /** Words by code. */
  form_type?: Record<string, string> | null
  redpack_type?: Record<string, string> | null
  list: PageList<RedpackChange>
}

export const CampaignState = { running: 1, coming: 2 } as const

export interface RedpackCampaign {
  id: number
  name: string
  all_award: Amount
  /** In seconds since 1970. */
  start_time: number
  end_time: number
}

export interface RedpackCampaigns {
  redpack_name?: string
  list: PageList<RedpackCampaign>
}

/** Servers of different age name its fields differently. */
export interface RedpackGoods {
  id?: number
  goods_id?: number
  cover_pic?: string
  thumb?: string
  image?: string
  goods_name?: string
  name?: string
  price: Amount
}
