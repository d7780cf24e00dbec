import { useRootStore } from '@/store/root'
import { EmptyReply, recordOf } from '@/utils/server/failure'
import type { Trade } from './askPayment'
import { useFormerTrades, type Made } from './useFormerTrades'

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

/**
 * The trades of what is wanted on a page. While it stays in front, a wish has one, however often its payment is begun.
 * Afterwards the phone only remembers to ask what became of them, before the page sells anything again.
 */
export function keepTrades<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  { tradeOf = (order) => order as Trade, isFree, close }: TradeRules<Order> = {},
) {
  const { find, keep, settle } = useFormerTrades<Wish, Order>({ tradeOf, close })
  return {
    settle,
    /** The order for a wish, made when there is none yet. */
    async of(wish: Wish, inHand?: string): Promise<Made<Wish, Order>> {
      const one = find(wish, inHand)
      if (one) return { wish, order: one.order, trade: tradeOf(one.order) }
      const { token } = useRootStore()
      const order = await recordOf(create(wish))
      // Another tap wants another one.
      if (isFree?.(order)) return { wish, order }
      const trade = tradeOf(order)
      if (!trade?.trade_no) throw new EmptyReply('the order came without its trade')
      // Nobody goes on with what was ordered here by whoever was logged in before them.
      if (token !== useRootStore().token) return { wish, order, trade }
      const kept = keep(wish, order, trade)
      return { wish, order: kept, trade: tradeOf(kept) }
    },
  }
}
