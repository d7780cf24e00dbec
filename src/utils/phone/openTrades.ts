import { storedRecord } from '@/platform/storage'
import type { PayOrder } from '@/utils/api/records/payment'

const names = ['trade_no', 'trade_id', 'orderKey'] as const
/** What a trade is known by, wherever it is paid or looked up. */
type Named = Partial<Pick<PayOrder, (typeof names)[number]>>

/** docs/replies.md tells what each says of a trade. */
export type TradeState = 'sent' | 'passed' | 'tried' | 'refused'

interface OpenTrade extends Named {
  /** The page that has made it, for what, and the order that came of it. Of an order that exists already there is none. */
  page?: string
  wish?: unknown
  order?: object
  /** When its cashier was last in front. */
  seenAt: number
  state?: TradeState
}

const stored = storedRecord<OpenTrade[]>('open_trades', () => [], { personal: true })
const mostKept = 30
/** The mall closes orders that nobody pays. */
const patienceMs = 15 * 60_000

/** Those of the orders that are paid together. */
const keysOf = (trade: Named = {}) => trade.orderKey?.split(',') ?? []
const addonOf = (route: string) => route.split('/', 3).join('/')
const isSame = (one: Named, other: Named = {}) => names.some((name) => one[name] && one[name] === other[name])

/**
 * Those that were at a cashier since shortly before `openedAt`: for a page or cashier that stays open they don't run out. A
 * time ahead, theirs or the page's, comes from a phone whose clock was wrong.
 */
function since(openedAt: number) {
  const now = Date.now()
  const start = Math.min(openedAt, now) - patienceMs
  return stored.get().filter(({ seenAt }) => seenAt > start && seenAt < now + patienceMs)
}

/**
 * The trades that may still be paid. The phone keeps them, as their money may arrive when the page is long closed; who hears
 * that it has arrived, and tells the person, ends them.
 */
export const openTrades = {
  /** Those that a page has made, the newest last. */
  on: (page: string, openedAt: number) => since(openedAt).filter((trade) => trade.page === page),
  find: (trade: Named | undefined, openedAt: number) => since(openedAt).find((one) => isSame(one, trade)),
  /**
   * One that may pay the same order: together with others, or of its add-on, where the mall has told no number. Of several
   * it is the one that is being paid.
   */
  related({ orderKey }: Named = {}, route: string, openedAt: number) {
    const mayPay = (key: string) => key === orderKey || addonOf(key) === addonOf(route)
    const all = since(openedAt).filter((one) => orderKey && keysOf(one).some(mayPay))
    return all.find(({ state }) => state === 'sent' || state === 'passed') ?? all[0]
  },
  /** Answers it as it is from now on: without functions. */
  keep<Trade extends Omit<OpenTrade, 'seenAt'>>(trade: Trade): Trade {
    stored.set([...stored.get(), { ...trade, seenAt: Date.now() }].slice(-mostKept))
    return JSON.parse(JSON.stringify(trade))
  },
  note: (trade: Named | undefined, news: Partial<OpenTrade>) =>
    stored.set(stored.get().map((one) => (isSame(one, trade) ? { ...one, ...news } : one))),
  /** Of several orders at once the others stay. */
  end(trade: Named | undefined) {
    const others = stored.get().filter((one) => !isSame(one, trade))
    const leftOf = (one: Named) => keysOf(one).filter((key) => !keysOf(trade).includes(key))
    stored.set(others.map((one) => ({ ...one, orderKey: leftOf(one).join() || undefined })))
  },
}
