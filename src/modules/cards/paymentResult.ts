import type { Result } from '@/modules/result/types'
import { dollarsSymbol } from '@/utils/values/money'
import type { CardPayment } from './quickPay'

/** "unknown": the bank has taken the code, but the mall has no money yet. */
export type PaymentOutcome = 'paid' | 'refused' | 'unknown'

interface NextSteps {
  again: () => void
  ask: () => void
}

/** How a payment by card has ended. The way back leads to the cashier, which goes on from there. */
export function paymentResult(
  outcome: PaymentOutcome,
  payment: CardPayment | undefined,
  { again, ask }: NextSteps,
): Result {
  const otherWay = { name: '更换支付方式' }
  if (outcome === 'refused') {
    const text = '请检查您的账户余额是否充足；或者您可以更换其他的银行卡支付'
    const buttons = [{ name: '重新支付', run: again }, otherWay]
    return { look: 'failed', title: '支付失败', text, buttons }
  }
  if (outcome === 'unknown') {
    const text = '银行可能还在处理，请稍后查询，不要重复支付'
    const buttons = [{ name: '查询支付结果', run: ask }, otherWay]
    return { look: 'waiting', title: '支付结果待确认', text, buttons }
  }
  return {
    look: 'done',
    title: '支付成功',
    amount: payment && `${dollarsSymbol()}${payment.amount}`,
    text: payment && `订单号 - ${payment.order_no}`,
    buttons: [{ name: '完成' }],
  }
}
