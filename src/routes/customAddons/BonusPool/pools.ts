import { settledStatus } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import type { PoolDividend } from './api'

/** By the `type` that a pool's page is opened with, in the order in which they are shown. */
export const pools = [
  { type: 1, title: '消费股东池', share: 'consumption' },
  { type: 2, title: '身份股东池', share: 'identity_boss' },
  { type: 3, title: 'B端店池', share: 'store' },
  { type: 4, title: '运营方分红池', share: 'operation' },
] as const

export const operatorPool = 4

export const settlement = (status: number | undefined) => settledStatus(Boolean(status), '待结算')

export const dividendRow = (dividend: PoolDividend, drip = '', bottle = ''): RecordContent => ({
  title: '分红奖励',
  status: settlement(dividend.status),
  // Until the mall has named its currencies two lines have one label.
  lines: [
    [`到账${drip}`, `${dividend.drip || 0}元`],
    [`到账${bottle}`, `${dividend.bottle || 0}元`],
    ['来源', dividend.settlement_num_text ?? ''],
    ['时间', dividend.created_at ?? ''],
  ],
})
