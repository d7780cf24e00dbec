import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const ScratchPrizeType = { score: 1, balance: 2, coupon: 3, chance: 4, goods: 5, none: 6 } as const

export interface ScratchPrize {
  type: number
  name: string
  pic?: string
}

interface ScratchHome {
  /** Cards that the person has left. */
  oppty: number
  /** What a card costs in points, if anything, and what the person has of them. */
  use_score?: number
  user_score?: number
  setting: { bg_color?: string; bg_url?: string; rule?: string } | null
}

export interface ScratchWinner {
  id: number
  nickname?: string
  avatar_url?: string
  type: number
  name?: string
  num?: Amount
  price?: Amount
  /** "2027-01-01 10:00:00" */
  raffled_at?: string
}

export interface ScratchWinning {
  id: number
  type: number
  /** What kind of prize it is. */
  title: string
  name?: string
  price?: Amount
  /** 2: a goods that is on its way. */
  status: number
  goods_id?: number
  attr_id?: number
  raffled_at: string
}

export const scratchApi = coreApi('scratch/v1/default', {
  numbers: ['oppty', 'use_score', 'user_score'],
  texts: ['num'],
  home: get<{}, ScratchHome>('index'),
  scratch: post<{}, ScratchPrize>('scratch'),
  winners: get<PageQuery, PageList<ScratchWinner>>('winners'),
  winnings: get<PageQuery, PageList<ScratchWinning>>('winnings'),
})
