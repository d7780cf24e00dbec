import { onScopeDispose } from 'vue'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades, type TradeState } from '@/utils/phone/openTrades'

/** How far the payment of a cashier's trade has come: on an earlier visit, too, where a page has made the trade. */
export function useTradeState(trade: () => PayOrder | undefined) {
  /** Of a trade that the phone doesn't keep. */
  let own: TradeState | undefined
  const state = () => openTrades.find(trade())?.state ?? own
  function set(next: TradeState) {
    own = next
    openTrades.note(trade(), { state: next })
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
    isTried: () => state() !== undefined,
    isSent: () => state() === 'sent',
    set,
    /** The money may be on its way all the same. */
    refuse: () => state() !== 'sent' && set('refused'),
    /** For another trade. */
    startAnew: () => (own = undefined),
    leave,
    end() {
      own = undefined
      openTrades.end(trade())
    },
  }
}
