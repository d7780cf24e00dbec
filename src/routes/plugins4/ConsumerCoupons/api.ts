import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** One kind of consumer coupon, with how much of it the member can send. */
export interface CouponKind {
  type: string
  name: string
  money: Amount
}

export interface TransferAccount {
  config: {
    /** The mall's name for its consumer coupons. */
    custom_name: string
    /** The fee, in percent. */
    transfer_percentage: Amount
  }
  typeArr: CouponKind[]
}

export const consumerCouponApi = addonApi('consumer-coupons/v1/default', {
  account: get<{}, TransferAccount>('transfer-config'),
  transfer: post<{ type: string; num: string; tonum: string }, null>('transfer', { showLoading: true }),
})
