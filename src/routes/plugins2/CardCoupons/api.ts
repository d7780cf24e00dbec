import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** The value of a shopping card lies in two parts, for the mall's own goods and for those of others. */
export type CardZone = 'self_zone' | 'consume_zone'

/** The server may name card and zones; it names them once more for the filter. */
export interface ShoppingCardData {
  buying_card_name?: string
  self_zone?: Amount
  consume_zone?: Amount
  total_self_zone?: Amount
  total_consume_zone?: Amount
  self_zone_name?: string
  consume_zone_name?: string
  type?: { [Zone in CardZone]?: string } | null
}

export interface CardCapitalLogRow {
  type: string
  capital_type_name?: string
  change_type: string
  change_num?: Amount
  desc?: string
  created_at: number | string
}

export const cardCouponsApi = addonApi('card-coupons/v1/card', {
  texts: ['type'],
  getUserInfo: get<{}, ShoppingCardData>('buying-card-data'),
  getCapitalList: get<PageQuery & { type: CardZone | '' }, PageList<CardCapitalLogRow>>(
    'get-user-capital-log',
  ),
})

export interface ScoreCardSummary {
  num: number
  used_num: number
  failure_num: number
  /** In the chosen month. */
  incomeTotal?: { add?: { total_money?: Amount }; sub?: { total_money?: Amount } }
  from_type_list?: { name: string; type: number }[]
}

export interface ScoreCardRow {
  id: number
  created_at: string
  desc?: string
  /** 1: the points lapse. */
  from_type: number
  start_at?: string
  end_at?: string
  change_type: string
  change_num: number
}

export const scoreCardApi = addonApi('card-coupons/v1/score', {
  numbers: ['change_num'],
  summary: get<{ month?: string }, ScoreCardSummary>('summary'),
  list: get<PageQuery & { month?: string; from_type?: number | '' }, PageList<ScoreCardRow>>('list'),
})

/** A card that everybody may draw once. */
export interface CardOffer {
  id: number
  name: string
  desc: string
  /** How many are left. */
  stock?: number
  /** 1: the person has drawn theirs. */
  is_draw: number
}

export const cardDrawApi = addonApi('card-coupons/v1/draw', {
  list: get<PageQuery, PageList<CardOffer>>('list'),
  draw: post<{ id: number }, null>('draw', { showLoading: true }),
})
