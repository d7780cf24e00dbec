import { quickPayCalls } from '@/modules/cards/quickPay'
import type { SignedCard, SigningRequest } from '@/utils/api/records/bankCards'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

/** An identity card's validity, where the channel wants to know it. */
interface Validity {
  sdate: string
  edate: string
  is_longer: 0 | 1
}

export const huifuCardApi = coreApi('huifu-pay/v1/fast-pay', {
  ...quickPayCalls,
  toSign: post<SigningRequest & Validity, SignedCard>('to-sign'),
  addCardAndSign: post<SigningRequest & Validity, SignedCard>('add-card-and-sign'),
  addCard: post<{ payer_name: string; bank_name: string; bank_card_no: string }, { id: number }>('add-card'),
})

/** A trade that is paid by somebody whom a link has led here. */
export interface GuestTrade {
  trade_sn?: string
  trade_id?: number
  pay_fee: number | string
  created_at: number | string
  /** What the phone pays with, else the whole of the reply. */
  pay_info?: object
}

export const huifuTradeApi = coreApi('huifu-pay/v1/default', {
  guestPay: post<{ code: string; trade_id: number }, GuestTrade>('guest-pay'),
  tradeInfo: get<{ trade_no: string }, GuestTrade | null>('get-trade-info'),
})
