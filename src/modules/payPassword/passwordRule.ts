import { askPayPassword } from './askPayPassword'

/** What every account that pays out says of the pay password. */
export interface PasswordRule {
  /** 1: the mall asks for it. */
  pay_password_status?: number
  /** Whether the person has one. */
  is_setting_pay_password?: number | boolean
}

/**
 * The password for an amount such as "100元" where its account asks for it, else an empty text. Nothing when the person
 * has to set one first, or thinks better of it.
 */
export async function passwordFor(amount: string, rule: PasswordRule) {
  if (rule.pay_password_status !== 1) return ''
  return askPayPassword({ label: amount, isSet: Boolean(Number(rule.is_setting_pay_password)) })
}
