import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** How a pool is shared: among those who reach a target, or by each member's weight. */
export const SettleMethod = { target: 0, weight: 1 } as const

/** A member's standing in the running period. */
export interface ScoreBonusState {
  title: string
  nickname: string
  user_id: number
  avatar_url?: string
  settle_date: string
  is_hidden_bonus: boolean
  settle_bonus: Amount
  bonus_pool: Amount
  settle_method: number
  score: number
  target_score: number
  weight?: Amount
  over_settle_bonus: Amount
  over_settle_bonus_total: Amount
}

export interface ScoreBonusLogRow {
  id: number
  settle_method_text?: string
  bonus_circle_text?: string
  created_at_text: string
  change_type: string
  commission: Amount
}

/** How often a pool is settled, as the list is narrowed by it. */
export const settleCircles = ['全部周期', '每日', '每周', '每月']

export const scoreBonusApi = coreApi('score-bonus/v1/default', {
  numbers: ['settle_method', 'target_score'],
  state: get<{}, ScoreBonusState>('index'),
  /** `settle_circle`: the place in `settleCircles`; the dates stand together or not at all. */
  logs: get<PageQuery & { settle_circle: number; start?: string; end?: string }, PageList<ScoreBonusLogRow>>(
    'log-list',
    { numbers: ['settle_circle'] },
  ),
})
