import { onScopeDispose, ref } from 'vue'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades, type TradeState } from '@/utils/phone/openTrades'

/** How far the payment of a cashier's trade has come, on an earlier visit too where a page has made the trade. */
export function useTradeState(trade: () => PayOrder | undefined) {
  const read = () => openTrades.find(trade())?.state
  const state = ref(read())

  /** The phone remembers trades for some time from when their cashier was left, be it for another app. */
  const leave = () => openTrades.note(trade(), { seenAt: Date.now() })
  const followApp = () => document.hidden && leave()
  document.addEventListener('visibilitychange', followApp)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', followApp)
    leave()
  })

  function set(next: TradeState) {
    state.value = next
    openTrades.note(trade(), { state: next })
  }

  return {
    state,
    leave,
    set,
    /** The money may be on its way all the same. */
    refuse: () => state.value !== 'sent' && set('refused'),
    /** For another trade. */
    startAnew: () => (state.value = read()),
    end: () => openTrades.end(trade()),
  }
}
