import { shallowReactive } from 'vue'
import type { OwnPage } from '@/platform/pages'
import type { PayOrder } from '@/utils/api/records/payment'
import type { Amount } from '@/utils/values/money'
import krPaymentPopup from './krPaymentPopup.vue'

export interface PaymentOptions {
  /** The page that asks, as `usePage` names it: the person may have gone to another before the trade was there. */
  page: OwnPage
  /** A number, or a text that may begin with a currency's symbol. */
  total?: Amount
  /** To pay. */
  secondsLeft?: number
  /** Takes the page's place once the trade is paid. */
  successPage?: string
  /** Tells a payment that the mall has no money for; the cashier waits below it. */
  failPage?: string
  /** What is paid, by the mall's code: it lists the ways to pay by it. Without one, orders. */
  source?: number
  /** Asks before the trade is left unpaid. */
  confirmsLeaving?: boolean
}

/** "closed": the mall takes no money for this trade any more. */
export type PaymentOutcome = 'paid' | 'left' | 'closed'

/** As the server sends it; what is added goes out with the payment. */
export type Trade = PayOrder | { trade_no: string; trade_id?: number }

/**
 * Shows the cashier over a page, and answers once the trade is paid or left unpaid. What may have been paid meanwhile is
 * looked for before another try, and when the cashier is left. Pages that make the trade themselves take `useTrade`.
 */
export function askPayment(trade: Trade, options: PaymentOptions) {
  return new Promise<PaymentOutcome>((resolve) => {
    const popup = shallowReactive({
      options,
      trade: { ...trade },
      show: true,
      finish(outcome: PaymentOutcome) {
        popup.show = false
        resolve(outcome)
      },
    })
    options.page.overlay(krPaymentPopup, popup)
  })
}
