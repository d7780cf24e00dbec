import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface PoolSetting {
  /** Missing counts as off. */
  is_enable?: number
  /** Shows what each pool has paid to everybody. */
  show_total_price?: number
  settlement_time?: string
  /** The names of the two currencies that the pools pay in, and the price of one unit in yuan. */
  drip_name?: string
  bottle_name?: string
  drip_price?: Amount
  bottle_price?: Amount
  is_trans_balance?: number
  is_trans_bottle?: number
}

interface PoolShare {
  /** In yuan, to all members. */
  total_num?: Amount
  /** To this one, in units. */
  drip?: Amount
  bottle?: Amount
}

export interface BonusCapital {
  config?: PoolSetting
  capital?: {
    total_drip?: Amount
    total_bottle?: Amount
    /** In yuan, as the quotas are. */
    total_num?: Amount
    frozen_quota?: Amount
    total_quota?: Amount
    /** What two of the pools may still pay. */
    quota?: Amount
    /** What the member has now. */
    drip?: Amount
    bottle?: Amount
  }
  consumption?: PoolShare
  identity_boss?: PoolShare
  store?: PoolShare
  operation?: PoolShare
}

/** How the member stands in one pool. */
interface PoolStanding {
  config: PoolSetting
  pool: PoolShare
  /** What the member is in this pool, where it has levels. */
  levels?: { name?: string }[]
  explain?: string
}

export interface PoolDividend {
  status?: number
  drip?: Amount
  bottle?: Amount
  settlement_num_text?: string
  created_at?: string
}

interface QuotaRow {
  goods_name: string
  status?: number
  goods_num?: number
  num?: Amount
  created_at: number
  order_no: string
}

interface CurrencyChange {
  capital_type_str: string
  change_type: string
  change_num: Amount
  created_at: string
  desc?: string
}

/** A store that takes the currency. */
interface AcceptingStore {
  id: number
  logo_img?: string
  store_name: string
  /** In kilometres. */
  distance: Amount
  address: string
  shop_status?: number
  business_time_start: string
  business_time_end: string
}

export const bonusCapitalApi = coreApi('bonus-pool/v1/capital-log', {
  texts: ['total_num'],
  info: get<{}, BonusCapital>('get-capital-data', { showLoading: true }),
  log: get<PageQuery & { type: string }, PageList<CurrencyChange>>('get-capital-list', { texts: ['type'] }),
  stores: get<PageQuery & { longitude: number; latitude: number }, PageList<AcceptingStore>>(
    'get-store-list',
  ),
})

export const bonusPoolApi = coreApi('bonus-pool/v1/bonus-pool', {
  texts: ['num', 'total_num'],
  dividends: get<PageQuery, PageList<PoolDividend>>('get-settlement-list'),
  quotas: get<PageQuery, PageList<QuotaRow>>('get-quota-list'),
  pool: get<{ type: number }, PoolStanding>('get-pool-data'),
  poolDividends: get<PageQuery & { type: number }, PageList<PoolDividend>>('get-pool-list'),
})
