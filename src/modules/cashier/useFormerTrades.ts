import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import ModalDialog from '@/platform/ModalDialog.vue'
import { onPageHide, usePage, usePageSubject, type OwnPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { openTrades } from '@/utils/phone/openTrades'
import { NotSentAgain, Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import { moneyText } from '@/utils/values/money'
import type { Trade } from './askPayment'
import { refusalOf } from './paymentReply'
import { isTradePaid, tradeAmount } from './trades'

/** What became of the last purchase is told before the next one. By its amount nobody takes the one for the other. */
async function nameOf(trade?: Trade) {
  const fee = await tradeAmount(trade).catch(() => undefined)
  return Number(fee) ? `上一笔 ${moneyText(fee)} ` : '上一笔'
}

/** Of one that has been paid late. Answers whether people go on to its result; else they buy what they want now. */
async function looksAtPaid(page: OwnPage, trade?: Trade) {
  const content = `${await nameOf(trade)}已支付成功`
  if (page.isLeaving()) throw new NotSentAgain()
  const answer = await openDialog<boolean>(ModalDialog, {
    title: '提示',
    content,
    confirmText: '查看',
    cancelText: '继续购买',
    showCancel: true,
  })
  if (answer === undefined) throw new NotSentAgain()
  return answer
}

/** Of one that a payment app still has. Who waits for it buys nothing. */
async function askPastSent(page: OwnPage, trade?: Trade) {
  const content = `${await nameOf(trade)}还没有支付结果，可能稍后到账。确定要继续购买吗？`
  if (page.isLeaving()) throw new NotSentAgain()
  if (!(await askModal({ content, confirmText: '继续购买' }))) throw new NotSentAgain()
}

/** Of one that couldn't be closed: what the mall refuses is closed already, unless it is paid. */
const mayBeOpen = (failure: unknown) => !(failure instanceof Refusal && refusalOf(failure.reply))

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

export interface FormerRules<Order> {
  /** What is paid of an order, which the phone has kept as JSON. */
  tradeOf: (order: Order) => Trade | undefined
  /** For a trade that holds something, such as a coupon, until its cashier is left. */
  close?: (order: Order) => unknown
}

/** The trades that a page has made, also on earlier visits. `page` tells them from those of others. */
export function useFormerTrades<Wish, Order extends object>(
  { tradeOf, close }: FormerRules<Order>,
  page = usePageSubject(),
) {
  type One = ReturnType<typeof openTrades.on>[number] & { wish: Wish; order: Order }
  const here = usePage()
  const openedAt = Date.now()
  /** What a wish may go on with. Elsewhere people cancel orders, or read that one is closed. */
  const made = new Set<string | undefined>()
  onPageHide(() => made.clear())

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
    /** The one for a wish. What the mall refuses serves only who is still at its cashier: another way to pay may do. */
    find(wish: Wish, inHand?: string) {
      const text = JSON.stringify(wish)
      const all = openTrades.on(page, Date.now()) as One[]
      const last = all.findLast((one) => JSON.stringify(one.wish) === text)
      const isOurs = made.has(last?.trade_no) && last?.state !== 'refused'
      return isOurs || last?.trade_no === inHand ? last : undefined
    },
    /** Answers the order as the phone keeps it. */
    keep(wish: Wish, order: Order, { trade_no, trade_id, orderKey }: Trade & { orderKey?: string }) {
      made.add(trade_no)
      // Where it pays the same order as a former one, people have just been asked about that.
      openTrades.note({ orderKey }, { state: 'tried' })
      return openTrades.keep({ trade_no, trade_id, orderKey, page, wish, order }).order
    },
    /**
     * Tells what became of former trades, and closes what is to be closed. It comes before another trade is made: without
     * the mall's answer it fails, and so does the purchase. Answers a paid one whose result people want to see.
     */
    async settle({ inHand, isLeaving = false }: Settling = {}): Promise<Made<Wish, Order> | undefined> {
      // A cashier that is still open tells it by itself, until its trade runs out.
      const atCashier = openTrades.on(page, Date.now()).find((one) => one.trade_no === inHand)
      const waiting = (openTrades.on(page, openedAt) as One[]).filter(
        (one) => one.trade_no !== atCashier?.trade_no,
      )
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
            // Of several trades of one order people are asked about the first.
            if (openTrades.find(one, openedAt)?.state === 'sent') await askPastSent(here, trade)
            made.delete(one.trade_no)
            // Its money is told of all the same, and who pays this very order again is asked.
            openTrades.note(one, { state: 'passed' })
          }
          if (close) await end(one, isLeaving)
        }
      }
      // The cashier has said that the money may still come: the page takes it for neither paid nor given up.
      if (isPending) throw new NotSentAgain()
      return undefined
    },
  }
}
