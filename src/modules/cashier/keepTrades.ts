import { onPageHide, usePage, usePageSubject } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import type { PayOrder } from '@/utils/api/records/payment'
import { openTrades } from '@/utils/phone/openTrades'
import { EmptyReply, NotSentAgain, recordOf, Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import type { Trade } from './askPayment'
import { askPastSent, looksAtPaid, mayBeOpen } from './formerTrade'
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

export interface Settling {
  /** The trade whose cashier is still open. */
  inHand?: string
  /** The cashier has just been left. */
  isLeaving?: boolean
}

/**
 * The trades of what is wanted on a page. While it stays in front, a wish has one, however often its payment is begun.
 * Afterwards the phone only remembers to ask what became of them, before the page sells anything again.
 */
export function keepTrades<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  { tradeOf = (order) => order as Trade, isFree, close }: TradeRules<Order> = {},
) {
  type One = ReturnType<typeof openTrades.on>[number] & { wish: Wish; order: Order }
  const here = usePage()
  const page = usePageSubject()
  const openedAt = Date.now()
  /** What a wish may go on with. Elsewhere people cancel orders, or read that one is closed. */
  const made = new Set<string | undefined>()
  onPageHide(() => made.clear())

  /** The one for a wish. What the mall refuses serves only who is still at its cashier: another way to pay may do. */
  function known(wish: Wish, inHand?: string) {
    const text = JSON.stringify(wish)
    const all = openTrades.on(page, Date.now()) as One[]
    const last = all.findLast((one) => JSON.stringify(one.wish) === text)
    const isOurs = made.has(last?.trade_no) && last?.state !== 'refused'
    return isOurs || last?.trade_no === inHand ? last : undefined
  }

  async function end(one: One, isLeaving: boolean) {
    // To close it twice does no harm.
    hasLooked()
    try {
      await close?.(one.order)
    } catch (failure) {
      // It is tried once more before another is made.
      if (isLeaving && failure instanceof Refusal) return toast(failure.message)
      if (mayBeOpen(failure)) throw failure
    }
    openTrades.end(one)
  }

  return {
    /**
     * Tells what became of former trades, and closes what is to be closed. It comes before another trade is made: without
     * the mall's answer it fails, and so does the purchase. Answers a paid one whose result people want to see.
     */
    async settle({ inHand, isLeaving = false }: Settling = {}): Promise<Made<Wish, Order> | undefined> {
      // A cashier that is still open tells it by itself.
      const waiting = (openTrades.on(page, openedAt) as One[]).filter((one) => one.trade_no !== inHand)
      const isPaid = await Promise.all(waiting.map(({ order }) => isTradePaid(tradeOf(order))))
      let isPending = false
      for (const [place, one] of waiting.entries()) {
        const trade = tradeOf(one.order)
        if (isPaid[place]) {
          const isWanted = isLeaving || (await looksAtPaid(here, trade))
          openTrades.end(one)
          if (isWanted) return { ...one, trade }
        } else if (one.state === 'sent' && isLeaving) isPending = true
        else {
          if (one.state === 'sent') {
            await askPastSent(here, trade)
            made.delete(one.trade_no)
            // Its money is told of all the same.
            openTrades.note(one, { state: 'tried' })
          }
          if (close) await end(one, isLeaving)
        }
      }
      // The cashier has said that the money may still come: the page takes it for neither paid nor given up.
      if (isPending) throw new NotSentAgain()
      return undefined
    },
    /** The order for a wish, made when there is none yet. */
    async of(wish: Wish, inHand?: string): Promise<Made<Wish, Order>> {
      const one = known(wish, inHand)
      if (one) return { wish, order: one.order, trade: tradeOf(one.order) }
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
      made.add(trade_no)
      return { wish, order: kept.order, trade: tradeOf(kept.order) }
    },
  }
}
