import { computed, reactive, ref } from 'vue'
import { usePage } from '@/platform/pages'
import { startLoading } from '@/platform/loading'
import { withinMinute } from '@/platform/pause'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { PayType, type PaymentRequest, type PayOrder } from '@/utils/api/records/payment'
import { isInternalType, paymentOnPhone, phoneParameters, waitForMoney } from '@/utils/phone/pay'
import type { ApiReply } from '@/utils/server/contract'
import { accepted, answered } from '@/utils/server/failure'
import { mayHaveArrived } from '@/utils/server/transport'
import { useSubmit } from '@/utils/session/useSubmit'
import { isSameAmount, moneyText, type Amount } from '@/utils/values/money'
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
    successPage: options.successPage,
    sent: () => trade.set('sent'),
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
    if (!request) return
    const wasSent = trade.isSent()
    trade.begin(request.trade_id)
    if (await payElsewhere(request, choice.value)) return
    // Without a reply it may be paid.
    trade.set('sent')
    const reply = await cashierApi.pay.reply(request, { showLoading: true }).catch((failure) => {
      if (!mayHaveArrived(failure) && !wasSent) trade.set('tried')
      throw failure
    })
    if (reply.code !== 0 && !wasSent) trade.set('tried')
    if (reply.code !== 0 && reply.msg.includes('密码'))
      refusedPassword.value = order?.transaction_password ?? refusedPassword.value
    const refusal = refusalOf(reply)
    if (refusal === 'closed') {
      if (await trade.isPaid()) return finish()
      trade.end()
      options.closed()
    } else if (refusal) trade.refuse()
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
    const result = await withinMinute(payment)
    // Something else is wanted by now: the next tap looks for this one.
    if (options.order()?.trade_no !== order?.trade_no) return
    if (result?.success) return finish()
    const isOver = result?.outcome === 'cancelled' || result?.outcome === 'failed'
    if (isOver && !wasSent) trade.set('tried')
    if (result?.outcome === 'failed') return toast('支付失败，请重试或更换支付方式')
    isConfirming.value = true
    // Who takes longer than that finds it paid while the question is still there.
    if (!result) void payment.then(({ success }) => (success && isConfirming.value ? finish() : undefined))
  }

  const needsPassword = () =>
    choice.value.some(({ pay_type }) => pay_type === PayType.balance) &&
    (refusedPassword.value || root.mallConfig.balance_pay_setting?.pay_password_status === 1) &&
    !tradeToPay()?.transaction_password

  /** Nobody pays another amount than the one that stands there: `read` tells what the order costs by now. */
  async function hasNewTotal(read: Promise<ApiReply<Amount | undefined>>) {
    const { total, symbol } = chosen.terms.value
    const { code, data } = await read
    if (code !== 0 || !Number(data) || !total || isSameAmount(data, total)) return false
    newTotal.value = moneyText(data, symbol)
    toast(`订单金额已变更为${newTotal.value}，请确认后再支付`)
    return true
  }

  const { submit, busy } = useSubmit(async () => {
    // Nobody gives their password for what is paid.
    if (await trade.isPaid()) return finish()
    if (!chosen.isReady()) return
    // It is read while the password is typed.
    const order = options.order()
    const amount = answered(tradeAmount(order))
    amount.catch(() => {})
    let password: string | undefined
    if (needsPassword()) {
      const { total, symbol } = chosen.terms.value
      // Some hosts leave the amount to the mall.
      password = await askPayPassword({ label: total ? moneyText(total, symbol) : order?.subject })
      if (!password) return
    }
    if (!(await hasNewTotal(amount))) await pay(password)
  })
  /** "已完成支付": believed when the server has it. A lost reply says neither, and can be asked for again. */
  const { submit: checkPaid, busy: checking } = useSubmit(async () => {
    if (await trade.isPaid()) return finish()
    const target = options.successPage()
    const failure = tellsResult(target) ? withResult(target, 0) : options.failPage()
    // Where the mall can't tell, that isn't a failure.
    if (!failure || !trade.canTell()) return toast('暂未收到这笔付款，请稍后再查询')
    isConfirming.value = false
    // The cashier stays below, where the trade can still be paid.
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
    trade.leave()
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
