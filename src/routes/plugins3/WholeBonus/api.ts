import type { AccountTile, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What was paid out of the pool for a period. */
export interface PoolSettlement {
  start: string
  end: string
  /** Names the dividend by the level that gets it. */
  level: string
  dispatch_money: Amount
  /** What was in the pool. */
  money: Amount
}

export const wholeBonusApi = coreApi('whole-bonus/v1/default', {
  texts: ['level'],
  centre: get<{}, Member & { accountList: AccountTile[] }>('index'),
  settlements: get<PageQuery, PageList<PoolSettlement>>('settlement-list'),
  pool: get<PageQuery & { start_date: string; end_date: string }, PageList<PoolSettlement>>('pool-list'),
})
