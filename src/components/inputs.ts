import type { FieldProps } from 'vant'
import {
  plainMobile,
  typedAccount,
  typedAmount,
  typedDigits,
  typedIdCard,
  typedMobile,
  typedNumber,
} from '@/utils/values/typed'

type Input = Partial<FieldProps> & { class?: string }
type Kind = 'idCard' | 'account' | 'digits' | 'code' | 'payPassword' | 'number' | 'amount'

const cleaned = (clean: (typed: string) => string, most?: number) => (typed: string) =>
  clean(typed).slice(0, most)

/** The last comma that was typed, which shows as the point: what stands before it, and in which field. */
let comma: { whole: string; field: Element | null } | undefined

/** Key by key, "1,23" has become "1.23" before the next digit shows that 1,234 is meant. */
const keyByKey = (clean: (typed: string) => string) => (typed: string) => {
  const field = document.activeElement
  const [whole, decimals] = typed.split('.')
  if (/[,，]$/.test(typed)) comma = { whole: typed.slice(0, -1), field }
  else if (decimals === undefined || comma?.whole !== whole || comma?.field !== field) comma = undefined
  else return clean(`${whole},${decimals}`)
  return clean(typed)
}

/**
 * How a `VanField` takes each kind of number: `<VanField v-bind="inputs.digits(6)" …>`. A `maxlength` beside it would cut
 * a pasted "138-0000-0001" before its dashes are gone, and `type="number"` drops a "，" before it is read as the point.
 */
export const inputs: Record<Kind, (most?: number) => Input> & {
  mobile: (held: string | undefined) => Input
} = {
  /** `held`: what stands in the field. As long as nobody types, only what the checks would refuse is taken out. */
  mobile: (held) => ({
    type: 'tel',
    autocomplete: 'tel',
    formatter: (typed: string) => (typed === held ? plainMobile(typed) : typedMobile(typed, held)),
  }),
  idCard: () => ({ formatter: typedIdCard }),
  account: (most) => ({ formatter: cleaned(typedAccount, most) }),
  digits: (most) => ({ type: 'tel', inputmode: 'numeric', formatter: cleaned(typedDigits, most) }),
  code: () => ({ ...inputs.digits(6), autocomplete: 'one-time-code', class: 'code-field' }),
  payPassword: () => ({ ...inputs.digits(6), type: 'password', autocomplete: 'off' }),
  number: (most) => ({ inputmode: 'decimal', formatter: cleaned(keyByKey(typedNumber), most) }),
  amount: (most) => ({ inputmode: 'decimal', formatter: cleaned(keyByKey(typedAmount), most) }),
}
