import type { FieldProps } from 'vant'
import {
  typedAccount,
  typedAmount,
  typedDigits,
  typedIdCard,
  typedMobile,
  typedNumber,
} from '@/utils/values/typed'

type Input = Partial<FieldProps>
type Kind = 'mobile' | 'idCard' | 'account' | 'digits' | 'code' | 'payPassword' | 'number' | 'amount'

const cleaned = (clean: (typed: string) => string, most?: number) => (typed: string) =>
  clean(typed).slice(0, most)

/**
 * How a `VanField` takes each kind of number: `<VanField v-bind="inputs.digits(6)" …>`. A `maxlength` beside it would cut
 * a pasted "138-0000-0001" before its dashes are gone, and `type="number"` drops a "，" before it is read as the point.
 */
export const inputs: Record<Kind, (most?: number) => Input> = {
  mobile: () => ({ type: 'tel', autocomplete: 'tel', formatter: typedMobile }),
  idCard: () => ({ formatter: typedIdCard }),
  account: (most) => ({ formatter: cleaned(typedAccount, most) }),
  digits: (most) => ({ type: 'tel', inputmode: 'numeric', formatter: cleaned(typedDigits, most) }),
  code: () => ({ ...inputs.digits(6), autocomplete: 'one-time-code' }),
  payPassword: () => ({ ...inputs.digits(6), type: 'password', autocomplete: 'off' }),
  number: (most) => ({ inputmode: 'decimal', formatter: cleaned(typedNumber, most) }),
  amount: (most) => ({ inputmode: 'decimal', formatter: cleaned(typedAmount, most) }),
}
