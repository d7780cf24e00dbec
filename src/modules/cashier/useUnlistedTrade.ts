import { usePage, usePageSubject } from '@/platform/pages'
import { openTrades } from '@/utils/phone/openTrades'
import type { Trade } from './askPayment'
import { askPastSent, looksAtPaid, mayBeOpen } from './formerTrade'
import { isTradePaid } from './trades'

/** For orders that no list has before they are paid: of one that a payment app still has the phone alone knows. */
export function useUnlistedTrade<Made extends Trade>(close?: (made: Made) => unknown) {
  const here = usePage()
  const page = usePageSubject()

  return {
    keep(trade: Made) {
      const { trade_no, trade_id } = trade
      openTrades.keep({ trade_no, trade_id, page, wish: null, order: trade, seenAt: Date.now() })
    },
    /** Before another is ordered: the last one, where it has been paid meanwhile and people go on to its result. */
    async paid() {
      const last = openTrades.on(page, Date.now()).at(-1)
      if (!last) return undefined
      const made = last.order as Made
      if (await isTradePaid(last)) {
        const isWanted = await looksAtPaid(here, made)
        openTrades.end(last)
        return isWanted ? made : undefined
      }
      if (last.state === 'sent') await askPastSent(here, made)
      try {
        await close?.(made)
      } catch (failure) {
        if (mayBeOpen(failure)) throw failure
      }
      openTrades.end(last)
      return undefined
    },
  }
}
