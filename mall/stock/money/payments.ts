import { PayType } from '@/utils/api/records/payment'
import type { PaymentRequest } from '@/utils/api/records/payment'
import { refuse } from '../../engine'
import type { Visit } from '../../engine'
import { orders } from '../orders/orders'
import { checkPayPassword } from './payPassword'
import { recharges } from './recharges'
import { wallet } from './wallet'

/** Takes the balance's part of a payment, if it has one, and answers the cents that are left for a channel. */
export function leftForChannel(payment: PaymentRequest, visit: Visit) {
  const { pay_type, trade_no, transaction_password } = payment
  const book = visit.of(orders)
  const recharge = visit.of(recharges).find(trade_no)
  const trade = recharge ?? book.trade(trade_no)
  const types = [pay_type].flat().map(Number)
  const total = recharge?.cents ?? book.totalOf(book.trade(trade_no))
  const held = visit.of(wallet).holds(visit.user.user_id, 'balance')
  const usesBalance = types.includes(PayType.balance)
  if (usesBalance) checkPayPassword(transaction_password, visit)
  trade.fromBalance = usesBalance ? Math.min(held, total) : 0
  if (trade.fromBalance < total && types.every((type) => type === PayType.balance)) refuse('余额不足')
  return total - trade.fromBalance
}

/** The mall has the money of a trade. */
export function settlePayment(trade_no: string, visit: Visit) {
  const recharge = visit.of(recharges).find(trade_no)
  if (recharge) return visit.of(recharges).settle(recharge)
  const book = visit.of(orders)
  return book.settle(book.trade(trade_no))
}
