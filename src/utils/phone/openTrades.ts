import { storedRecord } from '@/platform/storage'
import type { PayOrder } from '@/utils/api/records/payment'

const names = ['trade_no', 'trade_id', 'orderKey'] as const
/** What a trade is known by, wherever it is paid or looked up. */
type Named = Partial<Pick<PayOrder, (typeof names)[number]>>

/**
 * "tried": somebody has begun to pay it. "sent": a payment app has it, or the bank, and the money may come long after.
 * "refused": the mall takes none for it.
 */
export type TradeState = 'tried' | 'sent' | 'refused'

interface OpenTrade extends Named {
  /** What page it was made on, for what, and the order that came of it. */
  page: string
  wish: unknown
  order: object
  /** When its cashier was last in front. */
  seenAt: number
  state?: TradeState
}

const stored = storedRecord<OpenTrade[]>('open_trades', () => [], { personal: true })
const mostKept = 30
/** The mall closes orders that nobody pays. */
const patienceMs = 15 * 60_000

const isSame = (one: Named, other: Named = {}) => names.some((name) => one[name] && one[name] === other[name])

/**
 * The trades that pages have made and that may still be paid. The phone keeps them, as their money may arrive when the
 * page is long closed; who hears that it has arrived, and tells the person, ends them.
 */
export const openTrades = {
  /**
   * Those of a page, the newest last: on an open one they don't run out. A time ahead, theirs or the page's, comes from a
   * phone whose clock was wrong.
   */
  on(page: string, openedAt: number) {
    const now = Date.now()
    const since = Math.min(openedAt, now) - patienceMs
    return stored
      .get()
      .filter((trade) => trade.page === page && trade.seenAt > since && trade.seenAt < now + patienceMs)
  },
  find: (trade?: Named) => stored.get().find((one) => isSame(one, trade)),
  /** Answers it as it is from now on: without functions. */
  keep<Trade extends OpenTrade>(trade: Trade): Trade {
    stored.set([...stored.get(), trade].slice(-mostKept))
    return JSON.parse(JSON.stringify(trade))
  },
  note(trade: Named | undefined, news: Partial<OpenTrade>) {
    if (openTrades.find(trade))
      stored.set(stored.get().map((one) => (isSame(one, trade) ? { ...one, ...news } : one)))
  },
  end(trade: Named | undefined) {
    if (openTrades.find(trade)) stored.set(stored.get().filter((one) => !isSame(one, trade)))
  },
}
