import { usePageSubject } from '@/platform/pages'
import { openTrades } from '@/utils/phone/openTrades'
import { askAgain } from '@/utils/server/unanswered'
import type { Trade } from './askPayment'
import { isTradePaid } from './trades'

/** For orders that no list has before they are paid: of one that a payment app still has the phone alone knows. */
export function useUnlistedTrade<Made extends Trade>() {
  const page = usePageSubject()

  return {
    keep(trade: Made) {
      const { trade_no, trade_id } = trade
      openTrades.keep({ trade_no, trade_id, page, wish: null, order: trade, seenAt: Date.now() })
    },
    /** Before another is ordered: the last one, where it has been paid meanwhile. While it may still be, people are asked. */
    async paid() {
      const last = openTrades.on(page, Date.now()).at(-1)
      if (!last) return undefined
      if (await isTradePaid(last)) {
        openTrades.end(last)
        return last.order as Made
      }
      if (last.state === 'sent') await askAgain()
      return undefined
    },
  }
}
