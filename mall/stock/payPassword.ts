import type { SentAmount } from '@/modules/transfer/accountTransfers'
import { refuse } from '../engine'
import type { Visit } from '../engine'

/** What an account that the pay password guards tells of it. */
export function passwordRule({ user }: Visit) {
  return { pay_password_status: 1, is_setting_pay_password: user.payPassword ? 1 : 0 }
}

/** What is sent of an account that is counted in hundredths. */
export function sentAmount({ num }: SentAmount) {
  const hundredths = Math.round(Number(num) * 100)
  return hundredths > 0 ? hundredths : refuse('请输入正确的数量')
}

/** The same, where the pay password has to come along. */
export function guardedAmount(sent: SentAmount, { user }: Visit) {
  if (!user.payPassword || sent.transaction_password !== user.payPassword) refuse('支付密码不正确')
  return sentAmount(sent)
}
