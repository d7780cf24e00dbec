import { grabCalls } from '@/editions/redPackets/grabCalls'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RedpackAccount, RedpackCampaigns, RedpackGoods } from '@/utils/api/records/redpack'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface DividendSummary {
  nickname: string
  id: number
  avatar_url?: string
  level_name?: string
  frozen_money?: Amount
  settle_money?: Amount
  total_money?: Amount
}

/** An order that has earned red packets. */
export interface DividendRow {
  order_no?: string
  status?: number
  orderUser?: { id: number; nickname?: string; avatar_url?: string } | null
  /** 1: paid at its settlement. */
  settle_type?: number
  settle_time?: number | string
  created_at?: number | string
  frozen_redpack?: Amount
  redpack?: Amount
}

export interface RedpackTransfer {
  redpack_name: string
  frozen_redpack: Amount
  redpack: Amount
  /** The fee, in percent. */
  money_service: Amount
}

export const redpackApi = addonApi('redpack/v1/redpack', {
  ...grabCalls,
  dividends: {
    summary: get<{}, DividendSummary>('get-user-data'),
    log: get<PageQuery & { status?: '' | 0 | 1; start?: string; end?: string }, PageList<DividendRow>>(
      'get-log-list',
    ),
  },
  account: getRecord<{}, RedpackTransfer>('transfer-config'),
  transfer: post<{ type: string; num: string; tonum: string }, null>('transfer', { showLoading: true }),
})

export const redpackAccountApi = coreApi('redpack/v1/default', {
  numbers: ['direction', 'end_time', 'start_time'],
  texts: ['num'],
  activityGoodsList: get<PageQuery & { rid: number }, PageList<RedpackGoods> | RedpackGoods[]>(
    'activity-goods-list',
  ),
  redpackindex: get<PageQuery, RedpackAccount>('redpackindex'),
  redpackList: post<PageQuery & { type?: number }, RedpackCampaigns>('redpack-list'),
})
