import { nextTick, shallowRef, watch } from 'vue'
import type { Ref } from 'vue'
import { usePage } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'
import { toast } from '@/platform/toast'
import { whenSignedOut } from '@/store/signedOut'
import type { PayOrder } from '@/utils/api/records/payment'
import { hasMoney } from '@/utils/phone/pay'
import { EmptyReply, Refusal } from '@/utils/server/failure'
import { useSubmit } from '@/utils/server/useSubmit'
import type { Amount } from '@/utils/values/money'
import { askPayment } from './askPayment'
import type { PaymentOptions, Trade } from './askPayment'
import type krPayment from './krPayment.vue'
import { goOnPaid } from './resultAddress'

/** Whether a trade is paid: by its number, else by its order. */
async function isSettled({ trade_id, isPaid }: Pick<PayOrder, 'trade_id' | 'isPaid'>) {
  return trade_id ? hasMoney(trade_id) : ((await isPaid?.()) ?? false)
}

const itself = (order: object | null) => ({ ...order }) as Trade

interface Made<Wish, Order> {
  wish: Wish
  order: Order
  madeAt: number
  /** Its cashier has been left, with which it is to end. */
  isToClose?: boolean
}

export interface TradeRules<Order> {
  /** What is paid of an order; the order itself unless given. */
  tradeOf?: (order: Order) => Trade | undefined
  /** For a trade that the mall closes when its cashier is left. */
  close?: (order: Order) => Promise<unknown>
  /**
   * For a page that confirms what was chosen before it, which people leave and come back to: its trades outlive it, as
   * JSON under this name, which tells also what was chosen.
   */
  storedAs?: string
}

/** The mall closes orders that nobody pays. */
const patienceMs = 15 * 60_000

/**
 * The trades of what is wanted on a page, one for each wish, however often its payment is begun: the payment of the
 * first try may still arrive. Before another is made, the mall says whether the last one is paid. Without an answer
 * nothing new is made.
 */
export function keepTrades<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  { tradeOf = itself, close, storedAs }: TradeRules<Order> = {},
) {
  type Entry = [wish: string, made: Made<Wish, Order>]
  const stored = storedAs ? storedRecord<Entry[]>(storedAs, () => [], { personal: true }) : undefined
  /** What was asked for last stands last. */
  const all = new Map(stored?.get().filter(([, { madeAt }]) => Date.now() - madeAt < patienceMs))
  const save = () => (all.size ? stored?.set([...all]) : stored?.remove())
  // Nobody pays for whoever used the page before.
  whenSignedOut(() => all.clear())

  function forget(wish: Wish) {
    all.delete(JSON.stringify(wish))
    save()
  }

  async function end({ wish, order }: Made<Wish, Order>, isLeaving: boolean) {
    try {
      await close?.(order)
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure
      // It is tried once more before the next one is made: then there is nothing to close.
      if (isLeaving) return toast(failure.message)
    }
    forget(wish)
  }

  const lastMade = () => [...all.values()].at(-1)

  /** What has been paid since its cashier was left, if it has. Else it is closed, where that is due. */
  async function paidMeanwhile(isLeaving = false) {
    const made = lastMade()
    const trade = made && tradeOf(made.order)
    if (!made || !trade) return undefined
    if (await isSettled(trade)) {
      forget(made.wish)
      return made
    }
    if (made.isToClose) await end(made, isLeaving)
    return undefined
  }

  return {
    /** On an earlier visit, where it still waits for its payment. */
    wanted: lastMade()?.wish,
    forget,
    paidMeanwhile,
    /** The cashier has been left: without an answer the trade is closed before the next one is made. */
    async leave() {
      const made = lastMade()
      if (!close || !made) return undefined
      made.isToClose = true
      save()
      return paidMeanwhile(true)
    },
    /** The order for a wish, made when there is none yet. */
    async of(wish: Wish): Promise<Order> {
      const key = JSON.stringify(wish)
      const made = all.get(key) ?? { wish, order: await create(wish), madeAt: Date.now() }
      const trade = tradeOf(made.order)
      if (trade && !trade.trade_no) throw new EmptyReply('the order came without its trade')
      all.delete(key)
      // Nothing is due: another tap wants another one.
      if (trade) all.set(key, made)
      save()
      return made.order
    },
  }
}

type Payment = Omit<PaymentOptions, 'page'>

interface PopupRules<Wish, Order> extends TradeRules<Order> {
  /** How the cashier takes the money. */
  payment: (order: Order, wish: Wish) => Payment
  /** For fields that can be changed while the order is made: no cashier opens for what isn't asked for any more. */
  isWanted?: (wish: Wish) => boolean
}

/**
 * `pay` orders what is wanted and takes the money for it, once for each wish. It answers what has been paid, which may be
 * what was wanted before, with its order; nothing where the cashier was left. `settle` is its first step, for pages that
 * have more to do before they order: it answers what has been paid since the cashier was left, and goes on from there.
 */
export function useTrade<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  rules: PopupRules<Wish, Order>,
) {
  const { payment, tradeOf = itself } = rules
  const page = usePage()
  const trades = keepTrades(create, rules)

  async function settle(look = () => trades.paidMeanwhile()) {
    const paid = await look()
    if (!paid) return undefined
    const { source, successPage } = payment(paid.order, paid.wish)
    goOnPaid(page, successPage, { source, ...tradeOf(paid.order) })
    return paid
  }

  async function pay(wish: Wish): Promise<{ wish: Wish; order: Order } | undefined> {
    const paid = await settle()
    if (paid) return paid
    const order = await trades.of(wish)
    if (rules.isWanted?.(wish) === false) return undefined
    const trade = tradeOf(order)
    if (!trade) return { wish, order }
    const outcome = await askPayment(trade, { page, ...payment(order, wish) })
    if (outcome === 'left') return settle(trades.leave)
    trades.forget(wish)
    return outcome === 'paid' ? { wish, order } : undefined
  }
  return { pay, settle: () => settle(), wanted: trades.wanted }
}

/** Before an order is made: nobody buys for another price than the one that stood there. */
export function refuseOtherPrice(shown: Amount | undefined, now: Amount | undefined) {
  if (Number(shown) !== Number(now))
    throw new Refusal({ code: 1, msg: '价格已更新，请确认后再提交', data: null })
}

interface WishOnPage {
  /** What is wanted now, as one text: something else is another trade. */
  wish: () => string
  create: () => Promise<PayOrder>
}

/** The same with a cashier that stands on the page. It shows the present amount, which is what it takes. */
export function useTradeOnPage(
  cashier: Readonly<Ref<InstanceType<typeof krPayment> | null>>,
  { wish, create }: WishOnPage,
) {
  const trade = shallowRef<PayOrder>()
  const trades = keepTrades<string, PayOrder>(create)
  watch(wish, () => (trade.value = undefined))

  /** Whether what was wanted before has been paid meanwhile: then the page goes on as after any payment. */
  async function settle() {
    if (!(await trades.paidMeanwhile())) return false
    cashier.value?.finish()
    return true
  }
  const { submit: pay, busy } = useSubmit(async () => {
    if (!cashier.value?.isReady() || (await settle())) return
    const asked = wish()
    const made = await trades.of(asked)
    // What has been chosen meanwhile isn't what would be charged.
    if (wish() !== asked) return
    trade.value = made
    // The cashier gets the trade with the next drawing.
    await nextTick()
    await cashier.value.submit()
  })
  /** It is paid, or the mall has closed it. */
  function forget() {
    trades.forget(wish())
    trade.value = undefined
  }
  return { trade, forget, settle, pay, busy }
}
