import type { BankCard } from '@/modules/cards/bankCardApi'
import type { PayoutRequest, PayoutSetting, TransferResult } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

export interface StorePayoutSetting extends Omit<PayoutSetting, 'withdraw_min_number'> {
  /** 1: up to an amount each month nothing is taken off. */
  balance_cash_service_fee_limit?: number
  balance_cash_service_fee_month?: Amount
  /** Whom the store's contract for payments through Alipay names, once it is signed. */
  sign?: { name: string; mobile: string; id_card: string } | null
}

export const StoreWithdrawStatus = { underReview: 0, paid: 1, refused: 2 } as const

export interface StoreWithdrawRecord {
  id: number
  /** What was asked for, the fee, and what was paid. */
  num: Amount
  poundage_num: Amount
  actual_num: Amount
  /** `StoreWithdrawStatus` */
  withdraw_status: number
  withdraw_status_text: string
  /** "auto": paid through WeChat. */
  type: string
  type_text: string
  transfer_result?: TransferResult
  created_at_text: string
  /** The reviewer's. */
  remark?: string
}

export type NewStoreCard = Pick<BankCard, 'payer_name' | 'bank_name' | 'bank_card_no'>

/** The money of the store whose staff are logged in. */
export const storeFinanceApi = storeAdmin.api('store/v2/finance', {
  texts: ['card_type', 'num', 'type'],
  payoutSetting: get<{}, StorePayoutSetting>('withdraw-setting'),
  withdraw: post<PayoutRequest, null>('withdraw'),
  /** `type`: 0 under review, 1 done. */
  withdrawals: get<PageQuery & { type: number | string }, PageList<StoreWithdrawRecord>>('get-withdraw-list'),
  cards: get<{}, { list: BankCard[] }>('card-list'),
  addCard: post<NewStoreCard, Pick<BankCard, 'id'>>('add-card'),
})
