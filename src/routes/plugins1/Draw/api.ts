import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const RecordType = { draws: 1, tickets: 2 } as const

export interface DrawHome {
  /** Tickets that the person holds. */
  coupon_nums?: number
  /** 0 or false: the add-on is switched off. */
  settings?: { is_enable?: number | boolean }
}

const showLoading = true

export const drawApi = coreApi('draw/default', {
  texts: ['from_type', 'score'],
  index: getRecord<{}, DrawHome>('index', { showLoading }),
  /** The points that the person has for tickets. */
  score: get<{}, { score: Amount }>('exchange', { showLoading }),
  exchange: post<{ num: number }, { score: Amount }>('exchange', { showLoading }),
  /** Spends a ticket. */
  draw: get<{}, { commission: Amount }>('draw', { showLoading, once: true }),
  records: get<PageQuery & { type: number }, PageList<AssetLogRow>>('log'),
})

export const contributionLogApi = coreApi('contribution/v1/default', {
  /** Contributions, points moved and bonuses: which, `type` says. */
  records: get<PageQuery & { type: number }, PageList<AssetLogRow>>('log', { texts: ['from_type'] }),
})
