import { nextTick, onScopeDispose, shallowRef, watch, type Ref } from 'vue'
import { usePage } from '@/platform/pages'
import type { PayOrder } from '@/utils/api/records/payment'
import { useIsClosed } from '@/utils/page/useIsClosed'
import { openTrades } from '@/utils/phone/openTrades'
import { Refusal } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { isSameAmount, type Amount } from '@/utils/values/money'
import { askPayment, type PaymentOptions, type Trade } from './askPayment'
import { keepTrades, type TradeRules } from './keepTrades'
import type krPayment from './krPayment.vue'
import { goOnPaid } from './resultAddress'
import type { Made, Settling } from './useFormerTrades'

interface PopupRules<Wish, Order> extends TradeRules<Order> {
  /** How the cashier takes the money. */
  payment: (order: Order, wish: Wish) => Omit<PaymentOptions, 'page'>
}

/** An order that is no trade itself says what is paid of it. */
type NamesTrade<Order> = [Order] extends [Trade] ? unknown : Required<Pick<TradeRules<Order>, 'tradeOf'>>

/**
 * `pay` orders what is wanted and takes the money for it, once for each wish. It answers what has been paid, which may be
 * what was wanted before; nothing where the cashier was left. `settle` is its first step, for pages that have more to do
 * before they order. Fields that tell what is wanted are `inert` meanwhile.
 */
export function useTrade<Wish, Order extends object>(
  create: (wish: Wish) => Promise<Order>,
  rules: PopupRules<Wish, Order> & NamesTrade<Order>,
) {
  const page = usePage()
  const trades = keepTrades(create, rules)
  const closes = Boolean(rules.close)
  const isClosed = useIsClosed()

  async function settle(when?: Settling) {
    const paid = await trades.settle(when)
    if (!paid) return undefined
    const { source, successPage } = rules.payment(paid.order, paid.wish)
    await goOnPaid(page, successPage, { source, ...paid.trade })
    return paid
  }

  async function pay(wish: Wish): Promise<Made<Wish, Order> | undefined> {
    const paid = await settle()
    if (paid) return paid
    const made = await trades.of(wish)
    if (!made.trade) return made
    // Nobody is left to pay on a page that was closed meanwhile.
    const outcome = isClosed()
      ? 'left'
      : await askPayment(made.trade, { page, ...rules.payment(made.order, wish) })
    if (outcome === 'left') return closes ? settle({ isLeaving: true }) : undefined
    // The cashier may have taken the money for a newer one of the same order.
    openTrades.end(made.trade)
    return outcome === 'paid' ? made : undefined
  }
  return { pay, settle: () => settle() }
}

/** Before an order is made: nobody buys for another price than the one that stood there. */
export function refuseOtherPrice(shown: Amount | undefined, now: Amount | undefined) {
  if (!isSameAmount(shown, now)) throw new Refusal({ code: 1, msg: '价格已更新，请确认后再提交', data: null })
}

interface WishOnPage extends Pick<TradeRules<PayOrder>, 'close'> {
  /** What is wanted now, as one text: something else is another trade. */
  wish: () => string
  create: () => Promise<PayOrder>
}

/** The same with a cashier that stands on the page. */
export function useTradeOnPage(
  cashier: Readonly<Ref<InstanceType<typeof krPayment> | null>>,
  { wish, create, close }: WishOnPage,
) {
  const page = usePage()
  const trade = shallowRef<PayOrder>()
  const trades = keepTrades<string, PayOrder>(create, { close })
  watch(wish, () => (trade.value = undefined))
  onScopeDispose(() => cashier.value?.tellOfLateMoney())

  /** The cashier gets it with the next drawing. */
  async function hand(order: PayOrder) {
    trade.value = order
    await nextTick()
  }
  /** Whether what was wanted before has been paid meanwhile: then the page goes on as after any payment. */
  async function settle() {
    const paid = await trades.settle({ inHand: trade.value?.trade_no })
    if (!paid) return false
    await hand(paid.order)
    await cashier.value?.finish()
    return true
  }
  const { submit: pay, busy } = useSubmit(async () => {
    if (!cashier.value?.isReady() || (await settle())) return
    await hand((await trades.of(wish(), trade.value?.trade_no)).order)
    // Over another page nobody is asked for a password: the trade waits for the next tap.
    if (!page.isLeaving()) await cashier.value.submit()
  })
  return { trade, settle, pay, busy }
}
