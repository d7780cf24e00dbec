import { PayType } from '@/utils/api/records/payment'
import type { PaymentRequest } from '@/utils/api/records/payment'
import { refuse } from '../../engine'
import type { Visit } from '../../engine'
import { bills } from './bills'
import { checkPayPassword } from './payPassword'
import { wallet } from './wallet'

/** Takes the balance's part of a payment, if it has one, and answers the cents that are left for a channel. */
export function leftForChannel(payment: PaymentRequest, visit: Visit) {
  const { pay_type, trade_no, transaction_password } = payment
  const bill = visit.of(bills).find(trade_no)
  const types = [pay_type].flat().map(Number)
  const held = visit.of(wallet).holds(visit.user.user_id, 'balance')
  const usesBalance = types.includes(PayType.balance)
  if (usesBalance) checkPayPassword(transaction_password, visit)
  bill.fromBalance = usesBalance ? Math.min(held, bill.cents) : 0
  if (bill.fromBalance < bill.cents && types.every((type) => type === PayType.balance)) refuse('余额不足')
  return bill.cents - bill.fromBalance
}

/** The mall has the money of a bill. */
export function settlePayment(trade_no: string, visit: Visit) {
  const book = visit.of(bills)
  book.settle(book.find(trade_no))
}
