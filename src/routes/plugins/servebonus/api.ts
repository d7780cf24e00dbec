import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface Restocking {
  /** What the member has bought again, and what all of their level have. */
  amounts: Amount
  amounts_num: Amount
}

export interface ServeBonusInfo {
  nickname: string
  user_id: number
  avatar_url: string
  level_name: string
  /** The bonus so far. */
  commission?: Amount
  /** 1: performance counts toward a condition. */
  accumulation_condition: number
  achievement_info?: {
    total_price: Amount
    month_price: Amount
    last_month_price: Amount
    /** 1: this month reaches the performance for a weighted share. */
    month_achievement: number
  }
  /** The running period. */
  last_log?: Restocking & { total_amounts_num: Amount }
}

export interface ServeBonusRow {
  order_no: string
  money: Amount
  commission: Amount
  created_at: string
}

export interface ServeBonusPeriodRow extends Restocking {
  period_num: number
  commission: Amount
  start_time: string
  end_time: string
}

/** What a member got when a month's bonus was shared by performance. */
export interface WeightedShareRow {
  achievement: Amount
  weight: string
  commission: Amount
  start_time: number
  end_time: number
}

export interface Fan {
  id: number
  nickname: string
  avatar_url: string
  mobile: string
  level_name: string
  created_at: string
}

export const servebonusApi = coreApi('servebonus/v1/default', {
  numbers: ['accumulation_condition', 'month_achievement'],
  texts: ['amounts_num', 'total_amounts_num'],
  singles: ['last_log'],
  info: get<{}, ServeBonusInfo>('index'),
  bonuses: get<PageQuery, PageList<ServeBonusRow>>('bonus-list'),
  periods: get<PageQuery, PageList<ServeBonusPeriodRow>>('period-list'),
  shares: get<PageQuery, PageList<WeightedShareRow>>('share-list', { numbers: ['end_time', 'start_time'] }),
  fans: get<PageQuery & { keyword: string }, PageList<Fan>>('fans'),
})
