/** One field with its checks, each with its own message at the same place of `msg`. */
export interface FieldRule<Form> {
  rule: ('required' | 'isMobile')[]
  name: keyof Form
  msg: string[]
}

/** A single check; several required fields may share one rule. */
export type SingleRule<Form> =
  | { rule: 'required'; key: keyof Form; msg: string }
  | { rule: 'required'; key: { name: keyof Form; msg: string }[]; msg?: string }
  | { rule: 'range'; key: keyof Form; msg: { min: { value: number | string; msg: string } } }

/** Blanks alone are no answer; the number 0 is one. */
function _isNullOrEmpty(value: unknown) {
  if (value === undefined || value === null) return true
  return Array.isArray(value) ? value.length === 0 : String(value).trim() === ''
}

/** Of the mainland, of Hong Kong and Macao, or of Taiwan. */
function _isMobile(text: unknown) {
  return /^(?:1[3-9]\d{9}|[4-9]\d{7}|09\d{8})$/.test(String(text ?? '').trim())
}

/** 138****0001; a number of another length hides its middle half. */
function formatTel(mobile: string | number | null | undefined) {
  const text = String(mobile ?? '').trim()
  if (text.length === 11) return `${text.slice(0, 3)}****${text.slice(7)}`
  const shown = Math.floor(text.length / 4)
  return text.slice(0, shown) + '*'.repeat(text.length - 2 * shown) + text.slice(text.length - shown)
}

const checks = {
  required: (value: unknown) => !_isNullOrEmpty(value),
  isMobile: _isMobile,
}

/** The message of the first check that fails, or an empty text. */
function validation<Form extends object>(form: Form, rules: readonly FieldRule<Form>[]) {
  for (const { rule, name, msg } of rules) {
    const failed = rule.findIndex((check) => !checks[check](form[name]))
    if (failed >= 0) return msg[failed] ?? ''
  }
  return ''
}

function failingMessage<Form extends object>(form: Form, rule: SingleRule<Form>) {
  if (rule.rule === 'range') {
    const { value, msg } = rule.msg.min
    return Number(form[rule.key]) >= Number(value) ? '' : msg
  }
  if (Array.isArray(rule.key)) return rule.key.find(({ name }) => _isNullOrEmpty(form[name]))?.msg ?? ''
  return _isNullOrEmpty(form[rule.key]) ? (rule.msg ?? '') : ''
}

/** As `validation`, for rules of one check each. */
function validationOne<Form extends object>(
  form: Form,
  rules: SingleRule<Form> | readonly SingleRule<Form>[],
) {
  const list: readonly SingleRule<Form>[] = Array.isArray(rules) ? rules : [rules]
  for (const rule of list) {
    const message = failingMessage(form, rule)
    if (message) return message
  }
  return ''
}

export const $form = { formatTel, _isNullOrEmpty, _isMobile, validation, validationOne }
