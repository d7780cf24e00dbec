import type { SmsCodeReply } from '@/utils/api/account'
import type { BankInfo, SignedCard } from '@/utils/api/records/bankCards'
import type { PaymentRequest } from '@/utils/api/records/payment'
import { post, type Endpoints } from '@/utils/server/contract'

/** A card that its channel has taken and the bank's code has still to confirm. */
export interface CardSigning extends BankInfo, SignedCard {
  id_no: string
  mobile: string
}

interface CodeRequest {
  sms_type?: 'sign' | 'pay'
  card_id: number
  /** Left out where only the bank knows it. */
  mobile?: string
}

export interface CardPayment {
  /** 0: the bank refused it, for lack of money for instance. */
  status: 0 | 1
  amount: string
  order_no: string
}

/** What each channel that pays by card answers, under a path of its own. */
export const quickPayCalls = {
  sendCode: post<CodeRequest, SmsCodeReply | null>('send-code'),
  confirmSigning: post<CardSigning & { sms_code: string }, null>('confirm-sign'),
  /** The cashier has asked whoever pays once more. */
  pay: post<PaymentRequest & { sms_code: string }, CardPayment>('confirm-pay', { once: false }),
}

export type QuickPayChannel = Endpoints<typeof quickPayCalls>

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** What becomes of a payment by card: "sent" until the bank has refused it or the mall has the money. */
    cardPayment: 'sent' | 'refused' | 'paid'
  }
}
