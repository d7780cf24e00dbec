import type { TransferKind } from '@/modules/transfer/defineMemberTransfer'
import { addonApi } from '@/utils/server/addonApi'
import { getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface TransferAccount {
  config: {
    /** The mall's name for its consumer coupons. */
    custom_name: string
    /** The fee, in percent. */
    transfer_percentage: Amount
  }
  /** How much of each kind the member can send. */
  typeArr: TransferKind[]
}

export const consumerCouponApi = addonApi('consumer-coupons/v1/default', {
  texts: ['type'],
  account: getRecord<{}, TransferAccount>('transfer-config'),
  transfer: post<{ type: string; num: string; tonum: string }, null>('transfer', { showLoading: true }),
})
