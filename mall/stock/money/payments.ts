import { PayType, type PaymentRequest } from '@/utils/api/records/payment'
import { refuse, type Visit } from '../../engine'
import { bills } from './bills'
import { checkPayPassword } from './payPassword'
import { wallet } from './wallet'

/** The mall's own accounts that pay in money, as the wallet names them. */
const accounts: Partial<Record<number, string>> = {
  [PayType.balance]: 'balance',
  [PayType.consumerCard]: 'consumerCard',
}

/** Takes an account's part of a payment, if it has one, and answers the cents that are left for a channel. */
export function leftForChannel(payment: PaymentRequest, visit: Visit) {
  const { pay_type, trade_no, transaction_password } = payment
  const bill = visit.of(bills).find(trade_no)
  const types = [pay_type].flat().map(Number)
  if (bill.isInPoints) {
    if (!types.includes(PayType.score)) refuse('请使用积分支付')
    Object.assign(bill, { account: 'score', fromBalance: bill.cents })
    return 0
  }
  const account = types.map((type) => accounts[type]).find(Boolean)
  if (account === 'balance') checkPayPassword(transaction_password, visit)
  bill.account = account ?? 'balance'
  bill.fromBalance = account ? Math.min(visit.of(wallet).holds(visit.user.user_id, account), bill.cents) : 0
  if (bill.fromBalance < bill.cents && types.every((type) => accounts[type])) refuse('余额不足')
  return bill.cents - bill.fromBalance
}

/** The mall has the money of a bill. */
export function settlePayment(trade_no: string, visit: Visit) {
  const book = visit.of(bills)
  book.settle(book.find(trade_no))
}
