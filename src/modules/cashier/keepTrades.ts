import { storedRecord } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { whenSignedOut } from '@/store/signedOut'
import { EmptyReply, recordOf, Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import type { Trade } from './askPayment'
import { isSettled } from './trades'

export interface TradeRules<Order> {
  /** What is paid of an order; the order itself unless given. */
  tradeOf?: (order: Order) => Trade | undefined
  /** Where nothing may be due. Any other order without its trade counts as no reply. */
  isFree?: (order: Order) => boolean
  /** For a trade that holds something, such as a coupon, until its cashier is left. */
  close?: (order: Order) => Promise<unknown>
  /** For a page that people leave and come back to: its trades outlive it, as JSON under this name. */
  storedAs?: string
  /** For such a page: another one has seen that the order is paid, and has gone on from there. */
  isDone?: (order: Order) => boolean
}

interface Kept<Wish, Order> {
  wish: Wish
  order: Order
  madeAt: number
}

/** An order with what is to be paid for it, which is nothing where it is free. */
export interface Made<Wish, Order> {
  wish: Wish
  order: Order
  trade?: Trade
}

/** The mall closes orders that nobody pays. */
const patienceMs = 15 * 60_000

/**
 * The trades of what is wanted on a page, one for each wish, however often its payment is begun: that of an earlier try may
 * still arrive.
 */
export function keepTrades<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  { tradeOf = (order) => order as Trade, isFree, close, storedAs, isDone }: TradeRules<Order> = {},
) {
  type One = Kept<Wish, Order>
  const stored = storedAs ? storedRecord<One[]>(storedAs, () => [], { personal: true }) : undefined
  const isOpen = ({ order, madeAt }: One) => Date.now() - madeAt < patienceMs && !isDone?.(order)
  /** What was asked for last stands last. */
  let all = stored?.get().filter(isOpen) ?? []
  // Nobody pays for whoever used the page before.
  whenSignedOut(() => (all = []))

  function keep(trades: One[]) {
    all = trades
    stored?.set(trades)
  }
  const isFor = (wish: Wish) => (one: One) => JSON.stringify(one.wish) === JSON.stringify(wish)
  const others = (wish: Wish) => all.filter((one) => !isFor(wish)(one))
  const forget = (wish: Wish) => keep(others(wish))

  async function end({ wish, order }: One, isLeaving: boolean) {
    // To close it twice does no harm.
    hasLooked()
    try {
      await close?.(order)
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure
      // It is tried once more before another is made: then there is nothing to close.
      if (isLeaving) return toast(failure.message)
    }
    forget(wish)
  }

  return {
    /** What was wanted last, on an earlier visit too, and isn't paid yet. */
    wanted: all.at(-1)?.wish,
    forget,
    /**
     * Answers what has been paid since its cashier was left; else closes what is to be closed. It comes before another
     * trade is made: without the mall's answer it fails, and so does the purchase.
     */
    async settle({ isLeaving = false } = {}): Promise<Made<Wish, Order> | undefined> {
      const waiting = all.map((one) => ({ ...one, trade: tradeOf(one.order) }))
      const paid = await Promise.all(waiting.map(({ trade }) => isSettled(trade)))
      const found = waiting[paid.indexOf(true)]
      if (found) forget(found.wish)
      else if (close) for (const one of waiting) await end(one, isLeaving)
      return found
    },
    /** The order for a wish, made when there is none yet. */
    async of(wish: Wish): Promise<Made<Wish, Order>> {
      const made = all.find(isFor(wish)) ?? { wish, order: await recordOf(create(wish)), madeAt: Date.now() }
      const { order } = made
      // Another tap wants another one.
      if (isFree?.(order)) return { wish, order }
      const trade = tradeOf(order)
      if (!trade?.trade_no) throw new EmptyReply('the order came without its trade')
      keep([...others(wish), made])
      return { wish, order, trade }
    },
  }
}
