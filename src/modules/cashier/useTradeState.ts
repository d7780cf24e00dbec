import { onScopeDispose } from 'vue'
import { usePage } from '@/platform/pages'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades, type TradeState } from '@/utils/phone/openTrades'
import { isTradePaid } from './trades'

/** How far the payment of a cashier's trade has come, on an earlier visit or in another tab, too. */
export function useTradeState(trade: () => PayOrder | undefined) {
  const { route } = usePage()
  const openedAt = Date.now()
  /** What was begun to be paid: a second try may need a fresh trade of the same order, and the first be paid late. */
  const begun = new Set<number | undefined>()
  /** The payments that have gone out from here, but for those that were refused or cancelled. */
  const pending = new Set<symbol>()
  /** Who has left the cashier since is told of them once more. */
  let hasLeft = false

  const own = () => openTrades.find(trade(), openedAt)
  const ids = () =>
    [...new Set([trade()?.trade_id, own()?.trade_id, ...begun])].filter((id) => id !== undefined)
  const state = () => (own() ?? openTrades.related(trade(), route, openedAt))?.state
  const isTried = () => begun.size > 0 || state() !== undefined
  const isSent = () => state() === 'sent' || state() === 'passed'
  function set(next: TradeState) {
    const { trade_no, trade_id, orderKey } = trade() ?? {}
    if (trade_no && !own()) openTrades.keep({ trade_no, trade_id, orderKey })
    openTrades.note(trade(), { state: next })
  }
  /** Without a reply it may be paid. Answers what a refusal does: the money of another try may still come. */
  function send() {
    const sent = trade()
    const payment = Symbol()
    pending.add(payment)
    hasLeft = false
    set('sent')
    return () => {
      pending.delete(payment)
      if (!pending.size) openTrades.note(sent, { state: 'tried' })
    }
  }
  function startAnew() {
    begun.clear()
    pending.clear()
  }

  /** The phone remembers trades for some time from when their cashier was left, be it for another app. */
  const noteSeen = () => own() && openTrades.note(trade(), { seenAt: Date.now() })
  const followApp = () => document.hidden && noteSeen()
  document.addEventListener('visibilitychange', followApp)
  onScopeDispose(() => {
    document.removeEventListener('visibilitychange', followApp)
    noteSeen()
  })

  return {
    isTried,
    isSent,
    send,
    begin: (trade_id: number | undefined) => void begun.add(trade_id),
    /** What was paid before the cashier was opened may still arrive. */
    isAwaited: () => (hasLeft || !pending.size) && isSent(),
    /** Nobody is asked twice about the same payment. */
    payAnyway() {
      pending.clear()
      set('tried')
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
    leave() {
      hasLeft = true
      noteSeen()
    },
    end() {
      startAnew()
      openTrades.end(trade())
    },
  }
}
