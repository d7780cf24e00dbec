import { computed, reactive, ref } from 'vue'
import { usePage } from '@/platform/pages'
import { startLoading } from '@/platform/loading'
import { askModal } from '@/platform/modal'
import { withinMinute } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { PayType, type PaymentRequest, type PayOrder } from '@/utils/api/records/payment'
import { isInternalType, paymentOnPhone, phoneParameters, waitForMoney } from '@/utils/phone/pay'
import { accepted, answered } from '@/utils/server/failure'
import { mayHaveArrived } from '@/utils/server/transport'
import { useSubmit } from '@/utils/session/useSubmit'
import { isSameAmount, moneyText } from '@/utils/values/money'
import { askPayPassword } from '../payPassword/askPayPassword'
import { cashierApi } from './cashierApi'
import { cardItem, choiceFields } from './payChoice'
import { alipayPage, refusalOf, transferIdentifier } from './paymentReply'
import { goOnPaid, resultAddress, storeSource, tellsResult } from './resultAddress'
import { tradeAmount } from './trades'
import { useTradeState } from './useTradeState'
import { usePaymentElsewhere } from './usePaymentElsewhere'
import { scoreGameSource, usePayChoice, type PayChoiceOptions } from './usePayChoice'

export interface CashierOptions extends PayChoiceOptions {
  /** Empty: the host stays on its page and acts on `paid`. */
  successPage: () => string
  failPage: () => string | undefined
  paid: () => void
  /** The mall takes no money for the trade any more. */
  closed: () => void
}

/** One cashier: what may be paid with, what is chosen, and the payment of one trade until the server has it. */
export function useCashier(options: CashierOptions) {
  const page = usePage()
  const root = useRootStore()
  /** What the order costs by now, where that isn't what its page has shown. */
  const newTotal = ref<string>()
  const trade = useTradeState(options.order)
  const chosen = usePayChoice({
    ...options,
    total: () => newTotal.value ?? options.total(),
    refused: trade.refuse,
  })
  const { choice, card, period } = chosen
  const isConfirming = ref(false)
  /** A pay password of the host's that the mall has refused: it isn't sent again. */
  const refusedPassword = ref<string>()

  const withResult = (target: string, payCode: 0 | 1) =>
    resultAddress(target, payCode, { source: options.source(), trade_id: options.order()?.trade_id })

  function finish() {
    trade.end()
    isConfirming.value = false
    const paid = { source: options.source(), trade_id: options.order()?.trade_id }
    return goOnPaid(page, options.successPage(), paid, options.paid)
  }

  /** Before a second try. Where the first one isn't paid, the server may give a fresh trade. */
  async function renewTrade(order: PayOrder | undefined) {
    if (await trade.isPaid()) return undefined
    if (!trade.isTried() || !order?.renew) return {}
    const { code, data } = await answered(order.renew())
    return code === 0 ? { trade_no: data.trade_no, trade_id: data.trade_id } : {}
  }

  function paymentRequest(order: PayOrder | undefined, extra: Partial<PayOrder>): PaymentRequest | undefined {
    const fields = choiceFields(choice.value)
    if (!fields) return undefined
    return {
      trade_no: '',
      ...fields,
      ...order,
      rand_rule: undefined,
      renew: undefined,
      amount: undefined,
      isPaid: undefined,
      orderKey: undefined,
      subject: undefined,
      ...extra,
      ...(order?.source === storeSource && { is_store_pay: 1 as const }),
      ...(period.value && { period: period.value }),
      ...(cardItem(choice.value) && { card_id: card.value?.item.id }),
    }
  }

  const payElsewhere = usePaymentElsewhere({
    trade,
    successPage: options.successPage,
    confirm: () => (isConfirming.value = true),
    finish,
  })

  /** The host's trade, without a pay password that was refused. */
  function tradeToPay() {
    const order = options.order()
    const isRefused = order?.transaction_password && order.transaction_password === refusedPassword.value
    return isRefused ? { ...order, transaction_password: undefined } : order
  }

  async function pay(password?: string) {
    const order = tradeToPay()
    const fresh = await renewTrade(order)
    if (!fresh) return finish()
    const request = paymentRequest(order, {
      ...(password && { transaction_password: password }),
      ...fresh,
    })
    // Who has left the cashier meanwhile pays nothing.
    if (!request || page.hasLeft()) return
    trade.begin(request.trade_id)
    if (await payElsewhere(request, choice.value)) return
    const takeBack = trade.send()
    const reply = await cashierApi.pay.reply(request, { showLoading: true }).catch((failure) => {
      if (!mayHaveArrived(failure)) takeBack()
      throw failure
    })
    if (reply.code !== 0) {
      takeBack()
      if (reply.msg.includes('密码'))
        refusedPassword.value = order?.transaction_password ?? refusedPassword.value
      const refusal = refusalOf(reply)
      // Another phone may have paid it.
      const mayBePaid = refusal === 'closed' || reply.msg.includes('已支付')
      if (mayBePaid && (await trade.isPaid())) return finish()
      if (refusal === 'closed') {
        trade.end()
        options.closed()
      } else if (refusal) trade.refuse()
    }
    await accepted(reply)
    if ([request.pay_type].flat().every(isInternalType)) return finish()
    const accountTis = transferIdentifier(reply.data)
    if (accountTis) return page.open('/plugins4/HuifuPay/big', { account_tis: accountTis })
    const alipay = alipayPage(reply.data, request)
    if (alipay) {
      isConfirming.value = true
      return page.open(alipay)
    }
    const parameters = phoneParameters(reply.data)
    // Without anything for the phone to pay with, only the mall knows whether a channel has paid.
    if (!parameters) {
      if (await waitForMoney(trade.isPaid)) return finish()
      isConfirming.value = true
      return
    }
    const payment = paymentOnPhone(parameters, request.pay_type, trade.canTell() ? trade.isPaid : undefined)
    void payment.then(({ outcome }) => ['cancelled', 'failed'].includes(outcome) && takeBack())
    const result = await withinMinute(payment)
    // Something else is wanted by now: the next tap looks for this one.
    if (options.order()?.trade_no !== order?.trade_no) return
    if (result?.success) return finish()
    if (result?.outcome === 'failed') return toast('支付失败，请重试或更换支付方式')
    isConfirming.value = true
    // Who takes longer than that finds it paid while the question is still there.
    if (!result) void payment.then(({ success }) => (success && isConfirming.value ? finish() : undefined))
  }

  const needsPassword = () =>
    choice.value.some(({ pay_type }) => pay_type === PayType.balance) &&
    (refusedPassword.value || root.mallConfig.balance_pay_setting?.pay_password_status === 1) &&
    !tradeToPay()?.transaction_password

  /** Nobody pays another amount than the one that stands there. */
  async function hasNewTotal(order: PayOrder | undefined) {
    const { total, symbol } = chosen.terms.value
    const { code, data } = await answered(tradeAmount(order))
    // Some hosts show no amount, or one in words, and leave it to the mall. ￥0.00 is an amount.
    const isShown = /^\D*[\d.]+$/.test(String(newTotal.value ?? options.total()))
    if (code !== 0 || !Number(data) || !isShown || isSameAmount(data, total)) return false
    newTotal.value = moneyText(data, symbol)
    toast(`订单金额已变更为${newTotal.value}，请确认后再支付`)
    return true
  }

  const { submit, busy } = useSubmit(async () => {
    // Nobody gives their password for what is paid.
    if (await trade.isPaid()) return finish()
    if (!chosen.isReady() || page.isLeaving()) return
    if (trade.isAwaited()) {
      const content = '这笔订单还没有支付结果，可能稍后到账。确定要再次支付吗？'
      if (!(await askModal({ content, confirmText: '继续支付' }))) return
      trade.payAnyway()
    }
    const order = options.order()
    let password: string | undefined
    if (needsPassword()) {
      const { total, symbol } = chosen.terms.value
      // Some hosts leave the amount to the mall.
      password = await askPayPassword({ label: total ? moneyText(total, symbol) : order?.subject })
      if (!password) return
    }
    // Last, as the seller may change it while the password is typed.
    if (!(await hasNewTotal(order))) await pay(password)
  })
  /** "已完成支付": believed when the server has it. A lost reply says neither, and can be asked for again. */
  const { submit: checkPaid, busy: checking } = useSubmit(async () => {
    if (await trade.isPaid()) return finish()
    const target = options.successPage()
    const failure = tellsResult(target) ? withResult(target, 0) : options.failPage()
    // Where the mall can't tell, that isn't a failure.
    if (!failure || !trade.canTell()) return toast('暂未收到这笔付款，请稍后再查询')
    isConfirming.value = false
    // The cashier stays below, where the trade can still be paid: its money may come all the same.
    trade.leave()
    page.open(failure)
  })

  function payAgain() {
    isConfirming.value = false
    if (options.source() === scoreGameSource) page.redirect('/customAddons/ScoreGame/physicalStore/orderList')
  }

  /** "修改支付方式": the server makes a new trade that may be paid in another way. */
  const { submit: editPayWay } = useSubmit(async () => {
    const order = options.order()
    if (!order) return
    const trade = await cashierApi.trade(
      { id: [order.order_ids ?? []].flat(), re_pay: 1 },
      { showLoading: true },
    )
    Object.assign(order, { trade_no: trade.trade_no, trade_id: trade.trade_id, isShowEdit: false })
    await chosen.load.load()
  })

  /** For another trade. */
  function startAnew() {
    trade.startAnew()
    isConfirming.value = false
    refusedPassword.value = undefined
    newTotal.value = undefined
  }

  /** Before the cashier is left: who has paid meanwhile goes on as after any payment. */
  async function finishIfPaid() {
    isConfirming.value = false
    if (!trade.isTried()) return false
    const stopLoading = startLoading()
    // Who leaves without reception keeps the trade, which is looked for before another is made.
    const isPaidNow = await trade
      .isPaid()
      .catch(() => false)
      .finally(stopLoading)
    if (isPaidNow) await finish()
    return isPaidNow
  }

  /** To who leaves while a payment app still has the trade. */
  function tellOfLateMoney() {
    trade.leave()
    if (trade.isSent()) toast('付款可能稍后到账，请留意支付结果')
  }

  startAnew()

  return reactive({
    ...chosen,
    cardItem: computed(() => cardItem(choice.value)),
    busy,
    checking,
    isConfirming: computed(() => isConfirming.value),
    submit,
    checkPaid,
    tellOfLateMoney,
    finishIfPaid,
    finish,
    payAgain,
    editPayWay,
    startAnew,
  })
}
