import type { InterestTip, Member } from '@/modules/records/recordParts'
import type { SentGift } from '@/modules/transfer/accountTransfers'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What a tile of the centre stands for. */
export const TileType = { settled: 1, unsettled: 2, stock: 3 } as const

export interface CentreTile {
  text: string
  price: Amount
  type: number
}

interface WeightBonusCentre extends Member, InterestTip {
  accountList: CentreTile[]
}

interface WeightBonusSettlement {
  start_time: string
  end_time: string
  /** What the dividend was paid for. */
  type_desc: string
  /** What was paid; 0 while it still waits. */
  commission: Amount
  /** 3: out of a dividend pool. */
  amounts?: number
}

/** What a member's stock index is called, and how much of it they hold. */
interface StockIndex {
  title: string
  total_num: Amount
}

export const bossWeightBonusApi = coreApi('boss-weight-bonus/v1/default', {
  numbers: ['amounts'],
  texts: ['from_type', 'total_num'],
  centre: get<{}, WeightBonusCentre>('index'),
  settlements: get<PageQuery & { type?: number }, PageList<WeightBonusSettlement>>('settlement-list'),
  stock: get<{}, StockIndex>('stock'),
  stockLog: get<PageQuery, PageList<AssetLogRow>>('stock-log'),
  sendStock: post<SentGift, null>('stock-transmit', { showLoading: true }),
})
