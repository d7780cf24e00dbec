import type { AccountLog, CurrencyAccountInfo } from '@/utils/api/records/assets'
import type { PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** The accounts that belong to no add-on of their own. */
export const assetApi = coreApi('asset/v1/default', {
  texts: ['from_type', 'score'],
  asSent: ['dialog_type', 'lock_score', 'wait_return_score'],
  info: get<{ code: 'asset' }, CurrencyAccountInfo>('index'),
  scoreLog: get<PageQuery, AccountLog>('score-list'),
  redPacketLog: get<PageQuery, AccountLog>('redpack-list'),
})

export const bottleCouponApi = coreApi('bottle-coupon/v1/capital', {
  texts: ['from_type', 'score'],
  asSent: ['dialog_type', 'lock_score', 'wait_return_score'],
  info: get<{ code: string }, CurrencyAccountInfo>('get-capital-data'),
  log: get<PageQuery & { capital_type: string; type: 1 | 2 }, AccountLog>('get-capital-list'),
})
