import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { SentAmount, SentGift } from '@/modules/transfer/accountTransfers'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface PurchaseSetting extends PasswordRule {
  balance: Amount
  balance_name: string
  /** What the equity is called. */
  title: string
  /** The equity that one yuan buys. */
  trasfer_scale: Amount
  /** In percent. */
  trasfer_rate: Amount
}

export const equityAccountApi = addonApi('tessrin-equity/v1/default', {
  texts: ['from_type'],
  account: get<{}, { equity: Amount; ContriButionTitle: string }>('index'),
  log: get<PageQuery, PageList<AssetLogRow>>('log-list'),
  purchaseSetting: get<{}, PurchaseSetting>('balance-setting'),
  purchase: post<SentAmount, null>('balance-transfer', { showLoading: true }),
  transferSetting: get<{}, PasswordRule & { title: string; wallet_tessrin: Amount }>('transfer-setting'),
  transfer: post<SentGift, null>('transfer', { showLoading: true }),
})
