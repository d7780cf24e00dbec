import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export type PoolKey = 'company' | 'share' | 'people' | 'performance' | 'consumer'

/** What a pool is shown by; the mall may replace any of it. */
export interface PoolTile {
  name: string
  /** A path under the static root. */
  logo: string
  color: string
  backgroundColor: string
  url: string
  /** What is in the pool. */
  val: Amount
}

export interface PoolBalance extends Partial<PoolTile> {
  id: number
  /** What the member has had from it; none for who holds no share. */
  total?: Amount | null
}

/** Without the pools that the member isn't to see. */
export interface PoolBalances extends Partial<Record<PoolKey, PoolBalance | null>> {
  all?: Amount | null
}

type PoolQuery = PageQuery & { id: number | string }

export interface PoolDividend {
  user?: Member | null
  amount: Amount
  /** In percent. */
  rate?: Amount
  period_txt: string
  created_at: string
}

/** An order of which a part has gone into the pool. */
interface PoolFund {
  orderDetail?: { goods_name: string; goods_price: Amount } | null
  created_at: string
  amount: Amount
}

export interface PoolAgreement {
  id: number
  title: string
  pic_url: string
}

export const profitDividendPoolApi = coreApi('profit-dividend-pool/v1', {
  texts: ['val'],
  balance: get<{}, PoolBalances | null>('default/balance', { showLoading: true }),
  dividends: get<PoolQuery, PageList<PoolDividend>>('default/dividend-list'),
  funds: get<PoolQuery, PageList<PoolFund>>('default/fund-list'),
  agreements: get<PageQuery, PageList<PoolAgreement>>('agreement/list'),
  agreement: getRecord<{ id: number }, { title: string; content: string }>('agreement/detail'),
})
