import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export type CurrencyCode = 'contribute_cy' | 'midou_cy' | 'gold_coin_cy'

export interface CurrencyTab {
  type: CurrencyCode
  name: string
}

interface CurrencyChange {
  id: number
  created_at: string
  source_text: string
  desc: string
  change_type: string
  change_num: Amount
}

/** An account with a page of its movements. */
export interface CurrencyLedger extends PageList<CurrencyChange> {
  total: Amount
  total_name: string
  /** Only `contribute_cy` and `midou_cy` have a frozen part. */
  info_cy?: { frozen_cy_total: Amount; frozen_name: string; cy_total: Amount; cy_name: string }
}

export const funTownApi = addonApi('fun-town/v1/currency', {
  tabs: get<{}, { tabs: CurrencyTab[] }>('tabs'),
  ledger: get<PageQuery & { type: CurrencyCode }, CurrencyLedger>('log-list'),
})
