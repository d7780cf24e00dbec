import { onScopeDispose } from 'vue'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades, type TradeState } from '@/utils/phone/openTrades'
import { isTradePaid } from './trades'

/**
 * How far the payment of a cashier's trade has come: on an earlier visit or in another tab, too, where a page has made the
 * trade.
 */
export function useTradeState(trade: () => PayOrder | undefined) {
  /** Of a trade that the phone doesn't keep. */
  let own: TradeState | undefined
  /** What was begun to be paid: a second try may need a fresh trade of the same order, and the first be paid late. */
  const begun = new Set<number | undefined>()
  const ids = () => [...new Set([trade()?.trade_id, ...begun])].filter((id) => id !== undefined)

  const state = () => openTrades.find(trade())?.state ?? own
  const isTried = () => state() !== undefined
  const isSent = () => state() === 'sent'
  function set(next: TradeState) {
    own = next
    openTrades.note(trade(), { state: next })
  }
  function startAnew() {
    own = undefined
    begun.clear()
  }

  /** The phone remembers trades for some time from when their cashier was left, be it for another app. */
  const leave = () => openTrades.note(trade(), { seenAt: Date.now() })
  const followApp = () => document.hidden && leave()
  document.addEventListener('visibilitychange', followApp)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', followApp)
    leave()
  })

  return {
    isTried,
    isSent,
    set,
    begin(trade_id: number | undefined) {
      begun.add(trade_id)
      if (!isSent()) set('tried')
    },
    /** The money may be on its way all the same. */
    refuse: () => isSent() || set('refused'),
    /** Whether any try has been paid after all. Without an answer nothing else may be tried. */
    async isPaid() {
      if (!isTried()) return false
      for (const trade_id of ids()) if (await isTradePaid({ trade_id })) return true
      return isTradePaid({ isPaid: trade()?.isPaid })
    },
    /** Some malls tell that neither by the trade nor by its order. */
    canTell: () => ids().length > 0 || trade()?.isPaid !== undefined,
    /** For another trade. */
    startAnew,
    leave,
    end() {
      startAnew()
      openTrades.end(trade())
    },
  }
}
