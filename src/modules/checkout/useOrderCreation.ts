import { computed, onScopeDispose, reactive, ref, shallowRef } from 'vue'
import { onBackPress, redirectTo, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { addonCalls } from '@/utils/api/addons'
import type { CreatedOrder, OrderData, PricePreview } from '@/utils/api/records/checkout'
import type { PayOrder } from '@/utils/api/records/payment'
import { emitAppEvent } from '@/utils/page/eventHub'
import { useIsClosed } from '@/utils/page/useIsClosed'
import { accepted, EmptyReply, Refusal, reportFailure, successText } from '@/utils/server/failure'
import { requireLogin } from '@/utils/session/session'
import { useSubmit } from '@/utils/session/useSubmit'
import type { Amount } from '@/utils/values/money'
import type { CheckoutRules, MadeOrder } from '../orderKinds'
import { askPayment } from '../cashier/askPayment'
import { consultationPage } from '../orderKinds/consultation'
import { isTradePaid, mallOrders, payKey, tradeAmount } from '../cashier/trades'
import { goOnPaid } from '../cashier/resultAddress'
import { useCheckoutTrade } from '../cashier/useCheckoutTrade'
import { paidOrders, rememberReplied, useLostOrder } from './lostOrder'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import type { CheckoutStart } from './submitQuery'
import type { OrderPrice } from './useOrderPrice'

/** Refuses the order with a text while something is missing. */
export type CheckoutGuard = () => string | undefined

const unpaidOrders = '/plugins/pages/order/list?tabIndex=1'

function isMoneyDue({ is_need_pay, pay_money, total_pay_money }: PricePreview) {
  return is_need_pay !== 0 && Number(pay_money ?? total_pay_money) > 0
}

/** An order that exists, and where its payment leads. */
interface Created extends MadeOrder {
  success: string
  fail: string
  /** What the cashier was opened with. */
  payOrder?: PayOrder
  /** The price, where it was free: before the cashier opens, the mall says whether that holds. */
  shownFree?: PricePreview
  /** To be paid for what the preview has shown as free. */
  due?: Amount
  isPaid?: boolean
}

/** Makes the order once and hands its trade to the cashier, as often as that is opened. */
export function useOrderCreation(start: CheckoutStart, rules: CheckoutRules, price: OrderPrice) {
  const page = usePage()
  const remarks = reactive<Record<number, string>>({})
  const guards = new Set<CheckoutGuard>()
  const needsRealName = ref(false)
  const created = shallowRef<Created>()
  const isClosed = useIsClosed()
  /** Where an order waits that isn't paid. */
  const failPage = rules.failPage ?? unpaidOrders
  const { close } = rules
  /** Else an add-on numbers its orders, and the mall can't be asked for them. */
  const isOfMall = !(rules.orderList || rules.findLost || rules.trade || close)
  const former = useCheckoutTrade<PayOrder & { success: string }>({
    close: close && (({ order_ids = [] }) => close([order_ids].flat())),
    // A second try to pay has a trade of its own, of which only the order tells.
    tradeOf: (made) => ({
      ...made,
      ...(isOfMall && made.orderKey && mallOrders([made.order_ids ?? []].flat())),
    }),
  })

  function remark() {
    if (rules.remark === 'none') return undefined
    const typed = price.shops.value.map(({ mchId }) => [String(mchId), remarks[mchId]?.trim() ?? ''] as const)
    const written = rules.remark === 'each' ? typed : typed.filter(([, text]) => text)
    return rules.remark === 'joined'
      ? written.map(([, text]) => text).join('；')
      : Object.fromEntries(written)
  }
  const lostOrder = useLostOrder({
    start,
    rules,
    failPage,
    order: () => ({ ...price.order, remark: remark() }),
  })

  function missing() {
    if (price.preview.value?.is_address === 1 && !price.order.address_id)
      return rules.missingAddress ?? price.missingAddress.value
    return [...guards].map((guard) => guard()).find(Boolean)
  }

  /** Tells the template's owner; nothing waits for it. */
  function tagTemplate(orderIds: number[]) {
    const template = price.order.eight_template_id
    if (!rules.tagsTemplates || !orderIds.length || !template || template <= 0) return
    addonCalls.EightOutTwo.order_source
      .reply({ order_id: orderIds })
      .then((reply) => reply.code !== 0 && toast(reply.msg))
      .catch(reportFailure)
  }

  function tradeOf(made: CreatedOrder): MadeOrder['trade'] | undefined {
    const { trade } = rules
    const { transaction } = made
    if (trade) {
      const orderId = trade.orderId(made)
      return orderId ? () => trade.get(orderId) : undefined
    }
    if (!transaction?.trade_no) return undefined
    const { trade_no, trade_id, rand_rule, order_ids = [] } = transaction
    const orders = rules.findLost ? { order_ids } : mallOrders(order_ids)
    return () => ({ trade_no, trade_id, rand_rule, ...(order_ids.length && orders) })
  }

  /** The mall may not know an add-on's orders as its own: what those come to, and whether they are paid, their trade says. */
  async function toPay({ trade, order_ids }: MadeOrder): Promise<PayOrder> {
    const isOfAddon = Boolean(rules.orderList || close)
    return {
      ...(await trade()),
      orderKey: payKey(order_ids),
      ...(isOfAddon && { amount: undefined, isPaid: undefined }),
    }
  }

  /**
   * What follows from an order that exists, as the mall has answered it or as it was found after the reply got lost. The
   * answer is where its payment leads.
   */
  async function follow(order_ids: number[], made: CreatedOrder) {
    tagTemplate(order_ids)
    rules.made?.()
    const { success = rules.successPage, fail } = rules.results?.(made, price.order) ?? {}
    const target = start.successPage || success || resultRoute(made.pay_success_page)
    const doctor = !target && price.medicine.value && (await consultationPage(order_ids[0]))
    return { success: target || doctor || '', fail: start.failPage ?? fail ?? failPage }
  }

  function keep(order: MadeOrder & Pick<Created, 'shownFree'>, pages: Pick<Created, 'success' | 'fail'>) {
    // Other lists than the mall's have numbers of their own.
    if (!rules.findLost) rememberReplied(order.order_ids)
    created.value = { ...order, ...pages }
    price.isFixed.value = true
    page.reloadAs(pages.fail)
  }

  /** Goes on with an order whose reply got lost; false when there is none. */
  async function takeUpLost(shown: PricePreview) {
    const found = await lostOrder.find(shown)
    if (!found) return false
    if ('told' in found) {
      toast(found.told)
      page.redirect(found.leads)
    } else {
      const [order_id = 0] = found.order_ids
      keep(found, await follow(found.order_ids, { order_id, ...(await rules.recall?.(order_id)) }))
    }
    return true
  }

  /** The mall's word on the new order. Without one it may exist all the same. */
  async function send(shown: PricePreview, answer: Partial<OrderData>) {
    const { type, data } = price.request()
    const sent = { type, data: { ...data, ...answer, remark: remark() } }
    return lostOrder.send(sent.data, !isMoneyDue(shown), async () => {
      const body = rules.body?.(sent, shown) ?? { ...sent }
      const reply = await rules.create(data).reply(body, { showLoading: true })
      const made = (await accepted(reply, rules.accepted)) ?? {}
      const trade = tradeOf(made)
      if (!trade && reply.code === 0 && isMoneyDue(shown))
        throw new EmptyReply('the order came without its trade')
      return { made, trade, reply }
    })
  }

  async function create(shown: PricePreview) {
    const answer = rules.ask ? await rules.ask(shown) : {}
    if (!answer) return
    // The goods leave the cart with the order, and a second order of them isn't wanted.
    page.reloadAs(failPage)
    const { made, trade, reply } = await send(shown, answer).catch((failure) => {
      if (failure instanceof Refusal) {
        page.reloadAs()
        // What it says no to, such as a coupon that is used up, may change the price.
        void price.refresh()
      }
      throw failure
    })
    if (!trade && reply.code !== 0) {
      // With a code in place of a trade the mall wants the person's real name first.
      page.reloadAs()
      needsRealName.value = true
      return
    }
    const ownId = rules.trade?.orderId(made)
    const order_ids = ownId ? [ownId] : (made.transaction?.order_ids ?? [])
    const pages = await follow(order_ids, made)
    const shownFree = isMoneyDue(shown) ? undefined : shown
    if (trade) return keep({ order_ids, surplus_second: made.surplus_second, trade, shownFree }, pages)
    toast(successText(reply))
    goOn(pages.success)
  }

  function goOn(success: string) {
    emitAppEvent('refreshOrderList')
    page.redirect(success || paidOrders)
  }

  /**
   * Whether nothing is to be paid of what was shown as free. The points that were to pay it may have gone meanwhile, on
   * another phone: then the page names what is due.
   */
  async function isSettled(order: Created) {
    const { shownFree } = order
    if (!shownFree) return false
    const trade = await toPay(order)
    if (await isTradePaid(trade)) return true
    const amount = await tradeAmount(trade)
    const due = Number(amount) > 0 ? amount : undefined
    if (!due && shownFree.is_need_pay === 0) return true
    created.value = { ...order, shownFree: undefined, due }
    return false
  }

  /** The next press makes the order anew. */
  function forget() {
    page.reloadAs()
    created.value = undefined
    price.isFixed.value = false
    void price.refresh()
  }

  async function pay(order: Created, total: string) {
    const { paySource: source, order_type } = rules
    const { fail, surplus_second: secondsLeft } = order
    const success = order.success || paidOrders
    if (!order.payOrder) {
      if (order.due) toast(`订单金额已变更为${total}，请确认后再支付`)
      order.payOrder = {
        ...(await toPay(order)),
        ...(source && { source }),
        ...(order_type && { order_type }),
      }
      former.keep({ ...order.payOrder, success })
    }
    const { payOrder } = order
    if (page.hasLeft() && !close) toast('订单已提交，请到待付款中支付')
    const options = { page, total, secondsLeft, source, confirmsLeaving: true }
    const pages = { successPage: success, failPage: close && fail }
    const outcome = isClosed() ? 'left' : await askPayment(payOrder, { ...options, ...pages })
    emitAppEvent('refreshOrderList')
    order.isPaid = outcome === 'paid'
    if (order.isPaid) return
    if (outcome === 'closed') return forget()
    if (!close) return fail && page.redirect(fail)
    // What it holds is free again once it is closed: only then is another one priced.
    const paid = await former.paid({ isLeaving: true }).finally(forget)
    if (paid) await goOnPaid(page, success, paid)
  }

  const { submit, busy } = useSubmit(async (total: () => string) => {
    if (!created.value) {
      if (!requireLogin()) return
      const paid = await former.paid()
      if (paid) return goOnPaid(page, paid.success, paid)
      const shown = price.preview.value
      if (price.isPricing.value || !shown) return toast('正在更新价格，请稍候')
      // Before any new price: the lost order may hold the very seats, or the last piece.
      if (!(await takeUpLost(shown))) {
        if (price.isOutdated.value) {
          await price.refresh()
          return price.isOutdated.value || toast('价格已更新，请确认后再提交')
        }
        // Something else was chosen while the lost order was looked for.
        if (price.isPricing.value || price.preview.value !== shown) return toast('价格已更新，请确认后再提交')
        const text = missing()
        if (text) return toast(text)
        await create(shown)
      }
    }
    if (!created.value) return
    if (await isSettled(created.value)) {
      if (page.hasLeft()) toast('订单已提交')
      return goOn(created.value.success)
    }
    await pay(created.value, total())
  })

  // An order that exists and isn't paid waits in the order list, not in the cart that was left.
  onBackPress(() => {
    const { isPaid, fail } = created.value ?? {}
    if (!fail || isPaid) return false
    page.moveOnLater(0, () => redirectTo(fail))
    return true
  })

  return {
    remarks,
    needsRealName,
    /** Makes the order and takes the money for it: the total as the page shows it. */
    submit,
    busy,
    created: computed(() => created.value),
    /**
     * A panel names what it still needs before the order can be made. It holds for as long as the part of the page that
     * calls it stands.
     */
    guard(check: CheckoutGuard) {
      guards.add(check)
      onScopeDispose(() => guards.delete(check))
    },
  }
}
