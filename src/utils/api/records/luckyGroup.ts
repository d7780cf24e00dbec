import type { Amount } from '@/utils/values/money'

export type LuckyMoney = 'balance' | 'score' | 'commission'

export interface LuckyProfit {
  id: number
  /** What it is for. */
  desc: string
  order_no?: string
  money?: Amount
  created_at: string
}

/** What the lucky groups have brought a member so far. */
export interface LuckyMember extends Partial<Record<LuckyMoney, Amount>> {
  user?: { id: number; nickname: string; avatar_url: string }
  frozen_commission?: Amount
}

export interface LuckyRankRow {
  rank: number
  user?: { avatar_url?: string; nickname?: string } | null
  /** How often they were lucky. */
  win_num: number
  pool_commission?: Amount
}
