import type { SentAmount } from '@/modules/transfer/accountTransfers'
import { refuse, type Visit } from '../../engine'
import { readCents } from '../../engine/format'

/** What an account that the pay password guards tells of it. */
export function passwordRule({ user }: Visit) {
  return { pay_password_status: 1, is_setting_pay_password: user.payPassword ? 1 : 0 }
}

export function checkPayPassword(typed: string | undefined, { user }: Visit) {
  if (!user.payPassword || typed !== user.payPassword) refuse('支付密码不正确')
}

/** What is sent of an account that is counted in hundredths. */
export function sentAmount({ num }: SentAmount) {
  const hundredths = readCents(num)
  return hundredths > 0 ? hundredths : refuse('请输入正确的数量')
}

/** The same, where the pay password has to come along. */
export function guardedAmount(sent: SentAmount, visit: Visit) {
  checkPayPassword(sent.transaction_password, visit)
  return sentAmount(sent)
}
