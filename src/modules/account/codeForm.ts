import type { FieldProps } from 'vant'

const onlyDigits = (text: string) => text.replace(/\D/g, '')
const withoutBlanks = (text: string) => text.trim()

/** What is typed into a field; `code` has the code button beside it. */
export const fieldKinds = {
  text: {},
  mobile: { type: 'digit', autocomplete: 'tel' },
  code: { type: 'digit', maxlength: 6, autocomplete: 'one-time-code' },
  password: { type: 'password', autocomplete: 'current-password' },
  newPassword: { type: 'password', autocomplete: 'new-password', formatter: withoutBlanks },
  // The cashier asks for it on a keyboard of digits.
  payPassword: {
    type: 'password',
    maxlength: 6,
    autocomplete: 'off',
    inputmode: 'numeric',
    formatter: onlyDigits,
  },
} satisfies Record<string, Partial<FieldProps>>

export interface CodeField<Name extends string> {
  name: Name
  kind: keyof typeof fieldKinds
  placeholder?: string
  label?: string
  maxlength?: number
  readonly?: boolean
  /** The line under the field; an empty one keeps its place. */
  note?: string
}

/** Is it wrong, and what the person is told then. */
export type Rule = readonly [wrong: boolean, words: string]

/** The words for the first thing that is wrong. */
export function wrongWords(rules: readonly Rule[]) {
  return rules.find(([wrong]) => wrong)?.[1]
}

/** 6 to 11 letters and digits, at least one of each. */
export function followsPasswordRule(password: string) {
  return /^(?=.*\d)(?=.*[a-z])[a-z\d]{6,11}$/i.test(password)
}

export const passwordRuleText = '密码必须是6-11位字母和数字组合(不能纯数字)'

/** The line under a new password while it is typed. */
export function passwordNote(password: string) {
  return followsPasswordRule(password) ? '' : passwordRuleText
}
