import type { PasswordRule } from '@/modules/payPassword/passwordRule'
import type { SentAmount, SentGift } from '@/modules/transfer/accountTransfers'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface TessrinAccount {
  /** The tokens of the whole mall. */
  always: { total_tessrin: Amount; now_tessrin: Amount; available_tessrin: Amount }
  /** Those of the member. */
  info: {
    name?: string
    wallet_tessrin: Amount
    release_num: Amount
    total_num: Amount
    today_num: Amount
    /** What one token is worth today. */
    now_price?: Amount
  }
  /** 1: tokens can be turned into balance, or given to members. */
  enable_to_balance?: number
  enable_transfer?: number
}

interface TessrinChange extends AssetLogRow {
  from_type_text: string
}

interface TransferSetting extends PasswordRule {
  name: string
  wallet_tessrin: Amount
  /** In percent. */
  transfer_rate: Amount
}

interface CashOutSetting extends PasswordRule {
  title: string
  wallet_tessrin: Amount
  /** In percent. */
  to_balance_rate: Amount
}

export const tessrinApi = addonApi('tessrin/v1/default', {
  texts: ['from_type', 'release_num', 'today_num', 'total_num'],
  account: get<{}, TessrinAccount>('index'),
  log: get<PageQuery, PageList<TessrinChange>>('log-list'),
  notice: get<{}, { detail?: string } | null>('notice'),
  transferSetting: get<{}, TransferSetting>('transfer-setting'),
  transfer: post<SentGift, null>('transfer', { showLoading: true }),
  cashOutSetting: get<{}, CashOutSetting>('to-balance-setting'),
  cashOut: post<SentAmount, null>('to-balance', { showLoading: true }),
})
