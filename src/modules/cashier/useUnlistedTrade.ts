import { usePage } from '@/platform/pages'
import type { Trade } from './askPayment'
import { useFormerTrades, type Settling } from './useFormerTrades'

/** For orders that no list has before they are paid: of one that a payment app still has the phone alone knows. */
export function useUnlistedTrade<Made extends Trade>(close?: (made: Made) => unknown) {
  // What such an order holds is missing to any other one of its page.
  const former = useFormerTrades<null, Made>({ tradeOf: (made) => made, close }, usePage().route)
  return {
    keep: (trade: Made) => void former.keep(null, trade, trade),
    /** Before another is ordered: the last one, where it has been paid meanwhile and people go on to its result. */
    paid: async (when?: Settling) => (await former.settle(when))?.order,
  }
}
