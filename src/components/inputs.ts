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

/** What stands before a comma that was typed and shows as the point. */
let beforeComma: string | undefined

/** Key by key, "1,23" has become "1.23" before the next digit shows that 1,234 is meant. */
const keyByKey = (clean: (typed: string) => string) => (typed: string) => {
  const [whole, decimals] = typed.split('.')
  if (/[,，]$/.test(typed)) beforeComma = typed.slice(0, -1)
  else if (decimals === undefined || whole !== beforeComma) beforeComma = undefined
  else return clean(`${whole},${decimals}`)
  return clean(typed)
}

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
  number: (most) => ({ inputmode: 'decimal', formatter: cleaned(keyByKey(typedNumber), most) }),
  amount: (most) => ({ inputmode: 'decimal', formatter: cleaned(keyByKey(typedAmount), most) }),
}
