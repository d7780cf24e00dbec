import { computed, onScopeDispose, reactive, ref, shallowRef } from 'vue'
import { onBackPress, redirectTo, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { addonCalls } from '@/utils/api/addons'
import type { CreatedOrder, OrderData, PricePreview } from '@/utils/api/records/checkout'
import type { PayOrder } from '@/utils/api/records/payment'
import { accepted, Refusal, reportFailure, successText } from '@/utils/server/failure'
import { paymentApi } from '@/utils/phone/pay'
import { requireLogin } from '@/utils/session/session'
import { hasLooked } from '@/utils/server/unanswered'
import { useSubmit } from '@/utils/server/useSubmit'
import type { CheckoutRules, MadeOrder } from '../orderKinds'
import { askPayment } from '../cashier/askPayment'
import { consultationPage } from '../cashier/consultation'
import { mallOrders } from '../cashier/trades'
import { resultAddress } from '../cashier/resultAddress'
import { findLostOrder, rememberReplied } from './lostOrder'
import { resultRoute } from '@/modules/orderKinds/resultRoute'
import type { CheckoutStart } from './submitQuery'
import type { OrderPrice } from './useOrderPrice'

/** Refuses the order with a text while something is missing. */
export type CheckoutGuard = () => string | undefined

const paidOrders = '/plugins/pages/order/list?tabIndex=2'
const unpaidOrders = '/plugins/pages/order/list?tabIndex=1'

function isMoneyDue({ is_need_pay, pay_money, total_pay_money }: PricePreview) {
  return is_need_pay !== 0 && Number(pay_money ?? total_pay_money) > 0
}

/** What only changes the price, which tells it, or comes with the address: all else says which order it is. */
const accountedFields = /^(is_use_|user_|contact_)|itude$/

/** Makes the order once and hands its trade to the cashier, as often as that is opened. */
export function useOrderCreation(start: CheckoutStart, rules: CheckoutRules, price: OrderPrice) {
  const page = usePage()
  const remarks = reactive<Record<number, string>>({})
  const guards = new Set<CheckoutGuard>()
  const needsRealName = ref(false)
  const created = shallowRef<MadeOrder>()
  let payOrder: PayOrder | undefined
  const pages = shallowRef({ success: '', fail: unpaidOrders })
  let isPaid = false
  /** No reply came to the last create call: the order may exist. */
  let isUncertain = false
  /** With what it was sent. */
  let sentOrder: Partial<OrderData> = {}
  let sentChoice = ''
  /** Nor is anything due for it: points or coupons have paid. */
  let mayBePaid = false

  function remark() {
    if (rules.remark === 'none') return undefined
    const typed = price.shops.value.map(({ mchId }) => [String(mchId), remarks[mchId]?.trim() ?? ''] as const)
    const written = typed.filter(([, text]) => text)
    return rules.remark === 'joined'
      ? written.map(([, text]) => text).join('；')
      : Object.fromEntries(written)
  }

  function missing() {
    if (price.preview.value?.is_address === 1 && !price.order.address_id)
      return rules.missingAddress ?? '请先添加地址'
    return [...guards].map((guard) => guard()).find(Boolean)
  }

  /** Unless the payment leads somewhere already. */
  async function nameConsultationPage([orderId]: number[]) {
    if (pages.value.success || !price.medicine.value) return
    const success = await consultationPage(orderId)
    if (success) pages.value = { ...pages.value, success }
  }

  /** Tells the template's owner; nothing waits for it. */
  function tagTemplate(template: number | undefined, orderIds: number[]) {
    if (!rules.tagsTemplates || !orderIds.length || !template || template <= 0) return
    addonCalls.EightOutTwo.order_source
      .reply({ order_id: orderIds })
      .then((reply) => reply.code !== 0 && toast(reply.msg))
      .catch(reportFailure)
  }

  /** Where an order waits whose create call hasn't been answered. */
  const failPage = rules.failPage ?? unpaidOrders

  function keep(
    made: MadeOrder,
    { success = rules.successPage ?? '', fail = failPage }: { success?: string; fail?: string } = {},
  ) {
    isUncertain = false
    // Other lists than the mall's have numbers of their own.
    if (!rules.findLost) rememberReplied(made.order_ids)
    created.value = made
    price.isFixed.value = true
    pages.value = { success: start.successPage || success, fail: start.failPage ?? fail }
    page.reloadAs(pages.value.fail)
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

  function choice() {
    const chosen = Object.entries(price.order).filter(([field]) => !accountedFields.test(field))
    return JSON.stringify([rules.chosen?.(), Object.fromEntries(chosen)])
  }

  /** The mall's word on the new order. Without one it may exist all the same. */
  async function send(shown: PricePreview, answer: Partial<OrderData>) {
    // The goods have left the cart by then, and a second order of them isn't wanted.
    page.reloadAs(failPage)
    try {
      const { type, data } = price.request()
      const sent = { type, data: { ...data, ...answer, remark: remark() } }
      sentOrder = sent.data
      sentChoice = choice()
      const reply = await rules
        .create(data)
        .reply(rules.body?.(sent, shown) ?? { ...sent }, { showLoading: true })
      const made = (await accepted(reply, rules.accepted)) ?? {}
      const trade = tradeOf(made)
      if (!trade && reply.code === 0 && isMoneyDue(shown))
        throw Object.assign(new Error('the order came without its trade'), { msg: '支付失败' })
      return { made, trade, reply }
    } catch (failure) {
      isUncertain = !(failure instanceof Refusal)
      mayBePaid = isUncertain && !isMoneyDue(shown)
      if (!isUncertain) page.reloadAs()
      throw failure
    }
  }

  const findLost = (shown: PricePreview) =>
    rules.findLost
      ? rules.findLost(shown)
      : findLostOrder(shown, { remark: remark(), contact_phone: sentOrder.contact_phone }, rules)

  /** Goes on with an order whose reply got lost; false when there is none. */
  async function takeUpLost(shown: PricePreview) {
    if (!isUncertain) return false
    if (mayBePaid && !rules.findLost) {
      // It is in no list of unpaid orders by which to tell whether it was made.
      toast('没有收到回复，请先在订单中核对，以免重复下单')
      page.redirect(rules.successPage || paidOrders)
      return true
    }
    const isOther = sentChoice !== choice()
    // What came from a cart has left it with the lost order, so that no other one can be made of it.
    if (isOther && start.type !== 'cart') return false
    const lost = await findLost(shown)
    if (lost === 'waiting' || (lost && isOther)) {
      toast('订单已提交')
      page.redirect(failPage)
    } else if (lost) {
      rules.made?.()
      keep(lost)
      await nameConsultationPage(lost.order_ids)
    }
    return Boolean(lost)
  }

  async function create(shown: PricePreview) {
    const answer = rules.ask ? await rules.ask(shown) : {}
    if (!answer) return

    const { made, trade, reply } = await send(shown, answer)
    isUncertain = false
    const { surplus_second, pay_success_page, transaction } = made
    const ownId = rules.trade?.orderId(made)
    const order_ids = ownId ? [ownId] : (transaction?.order_ids ?? [])
    tagTemplate(price.order.eight_template_id, order_ids)

    const { success = rules.successPage, fail } = rules.results?.(made, price.order) ?? {}
    if (!trade && reply.code !== 0) {
      // With a code in place of a trade the mall wants the person's real name first.
      page.reloadAs()
      needsRealName.value = true
      return
    }
    rules.made?.()
    if (!trade || shown.is_need_pay === 0) {
      if (!trade) toast(successText(reply))
      if (!success) await nameConsultationPage(order_ids)
      page.redirect(success || pages.value.success || paidOrders)
    } else {
      keep({ order_ids, surplus_second, trade }, { success: success || resultRoute(pay_success_page), fail })
      await nameConsultationPage(order_ids)
    }
  }

  /** The next press makes the order anew. */
  function forget() {
    page.reloadAs()
    created.value = undefined
    price.isFixed.value = false
    payOrder = undefined
    void price.refresh()
  }

  async function pay({ trade, order_ids, surplus_second: secondsLeft }: MadeOrder, total: string) {
    const { paySource: source, order_type, close } = rules
    payOrder ??= { ...(await trade()), ...(source && { source }), ...(order_type && { order_type }) }
    const { success, fail } = pages.value
    const outcome = await askPayment(payOrder, {
      page,
      total,
      secondsLeft,
      source,
      successPage: success || paidOrders,
      failPage: close && fail,
      confirmsLeaving: true,
    })
    isPaid = outcome === 'paid'
    if (isPaid) return
    if (!close) return fail && page.redirect(fail)
    // It only seems unpaid when a payment in another app has arrived meanwhile.
    const { trade_id } = payOrder
    isPaid = trade_id !== undefined && (await paymentApi.verify.reply({ trade_id })).code === 0
    if (isPaid) return page.redirect(resultAddress(success || paidOrders, 1, payOrder))
    await close(order_ids)
    forget()
  }

  const { submit, busy } = useSubmit(async (total: string) => {
    if (!created.value) {
      if (!requireLogin()) return
      const shown = price.preview.value
      if (price.isPricing.value || !shown) return toast('正在更新价格，请稍候')
      // Before any new price: the lost order may hold the very seats, or the last piece.
      if (!(await takeUpLost(shown))) {
        hasLooked()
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
    if (created.value) await pay(created.value, total)
  })

  // An order that exists and isn't paid waits in the order list, not in the cart that was left.
  onBackPress(() => {
    if (!created.value || isPaid || !pages.value.fail) return false
    page.moveOnLater(0, () => redirectTo(pages.value.fail))
    return true
  })

  return {
    remarks,
    needsRealName,
    /** Makes the order and takes the money for it: the total as the page shows it. */
    submit,
    busy,
    created: computed(() => created.value),
    /** A panel names what it still needs before the order can be made; returns the function that takes it back. */
    /** Holds for as long as the part of the page that calls it stands. */
    guard(check: CheckoutGuard) {
      guards.add(check)
      onScopeDispose(() => guards.delete(check))
    },
  }
}
