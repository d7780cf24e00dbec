import { usePage } from '@/platform/pages'
import type { Trade } from './askPayment'
import { useFormerTrades, type FormerRules, type Settling } from './useFormerTrades'

/** For the orders of a checkout: a list of unpaid ones doesn't tell that one was paid late, or that a payment app has it. */
export function useCheckoutTrade<Made extends Trade>({
  tradeOf = (made) => made,
  close,
}: Partial<FormerRules<Made>> = {}) {
  const { route } = usePage()
  // What such an order holds is missing to any other one of its page.
  const former = useFormerTrades<null, Made>({ tradeOf, close }, route)
  return {
    /** Where the mall hasn't told the order's number, at least the page tells whose order it is. */
    keep: (trade: Made & { orderKey?: string }) =>
      void former.keep(null, trade, { ...trade, orderKey: trade.orderKey ?? `${route} ${trade.trade_no}` }),
    /** Before another is ordered: the last one, where it has been paid meanwhile and people go on to its result. */
    paid: async (when?: Settling) => (await former.settle(when))?.order,
  }
}
