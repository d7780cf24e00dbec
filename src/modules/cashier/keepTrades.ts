import { usePageSubject } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades } from '@/utils/phone/openTrades'
import { EmptyReply, recordOf, Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import type { Trade } from './askPayment'
import { isTradePaid } from './trades'

export interface TradeRules<Order> {
  /**
   * What is paid of an order; the order itself unless given. The phone keeps orders as JSON: functions such as `isPaid`
   * are made here.
   */
  tradeOf?: (order: Order) => Trade | undefined
  /** Where nothing may be due. Any other order without its trade counts as no reply. */
  isFree?: (order: Order) => boolean
  /** For a trade that holds something, such as a coupon, until its cashier is left. */
  close?: (order: Order) => Promise<unknown>
}

/** An order with what is to be paid for it, which is nothing where it is free. */
export interface Made<Wish, Order> {
  wish: Wish
  order: Order
  trade?: Trade
}

/**
 * The trades of what is wanted on a page, one for each wish, however often its payment is begun: that of an earlier try may
 * still arrive. They outlive the page: another tab, and who comes back to what it is about, goes on with them.
 */
export function keepTrades<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  { tradeOf = (order) => order as Trade, isFree, close }: TradeRules<Order> = {},
) {
  type One = ReturnType<typeof openTrades.on>[number] & { wish: Wish; order: Order }
  const page = usePageSubject()
  const openedAt = Date.now()
  const all = () => openTrades.on(page, openedAt) as One[]

  /** The one for a wish. What the mall refuses serves only who is still at its cashier: another way to pay may do. */
  function known(wish: Wish, inHand?: string) {
    const text = JSON.stringify(wish)
    const one = all().findLast((made) => JSON.stringify(made.wish) === text)
    return one?.state === 'refused' && one.trade_no !== inHand ? undefined : one
  }

  async function end(one: One, isLeaving: boolean) {
    // To close it twice does no harm.
    hasLooked()
    try {
      await close?.(one.order)
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure
      // It is tried once more before another is made: then there is nothing to close.
      if (isLeaving) return toast(failure.message)
    }
    openTrades.end(one)
  }

  return {
    /** What was wanted last, on an earlier visit too, and isn't paid yet. */
    wanted: all().at(-1)?.wish,
    /**
     * Answers what has been paid since its cashier was left; else closes what is to be closed. It comes before another
     * trade is made: without the mall's answer it fails, and so does the purchase.
     */
    async settle({ isLeaving = false } = {}): Promise<Made<Wish, Order> | undefined> {
      const waiting = all()
      const trades = waiting.map(({ order }) => tradeOf(order))
      const place = (await Promise.all(trades.map(isTradePaid))).indexOf(true)
      const found = waiting[place]
      if (found) openTrades.end(found)
      else if (close) for (const one of waiting) await end(one, isLeaving)
      return found && { ...found, trade: trades[place] }
    },
    /** The order for a wish, made when there is none yet. `inHand`: the trade whose cashier is still open. */
    async of(wish: Wish, inHand?: string): Promise<Made<Wish, Order>> {
      const made = known(wish, inHand)
      if (made) return { wish, order: made.order, trade: tradeOf(made.order) }
      const { token } = useRootStore()
      const order = await recordOf(create(wish))
      // Another tap wants another one.
      if (isFree?.(order)) return { wish, order }
      const trade = tradeOf(order)
      if (!trade?.trade_no) throw new EmptyReply('the order came without its trade')
      // Nobody goes on with what was ordered here by whoever was logged in before them.
      if (token !== useRootStore().token) return { wish, order, trade }
      const { trade_no, trade_id, orderKey }: PayOrder = trade
      const kept = openTrades.keep({ trade_no, trade_id, orderKey, page, wish, order, seenAt: Date.now() })
      return { wish, order: kept.order, trade: tradeOf(kept.order) }
    },
  }
}
