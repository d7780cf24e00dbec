import { Validity } from './api'

export const letters = {
  chinese: /^[\u4E00-\u9FA5]+$/,
  chineseAndDigits: /^[\u4E00-\u9FA5\d]+$/,
  latinAndDigits: /^[\da-z]+$/i,
}

export const only = (pattern: RegExp, words: string) => (text: string) =>
  pattern.test(text) ? undefined : words

const validities = [
  { text: '长期有效', value: Validity.forGood },
  { text: '非长期有效', value: Validity.limited },
]

/** How long a certificate holds; `validity` is what was chosen so far. */
export function periodFields<const Name extends string>(name: Name, certificate: string, validity: string) {
  const period = `${certificate}有效期`
  return [
    {
      name: `${name}_validity_type`,
      kind: 'select',
      label: `${period}类型`,
      placeholder: `请选择${period}类型`,
      options: validities,
      required: `请选择${period}类型`,
    },
    {
      name: `${name}_begin_date`,
      kind: 'date',
      label: `${period}开始日期`,
      placeholder: `请选择${period}(开始)`,
      required: `请选择${period}起始日期`,
    },
    validity === Validity.limited &&
      ({
        name: `${name}_end_date`,
        kind: 'date',
        label: `${period}结束日期`,
        placeholder: `请选择${period}(结束)`,
        required: `请选择${period}结束日期`,
      } as const),
  ] as const
}

type Texts = Record<string, string>

const pickerDay = (day: string) => (day === '0' ? '' : day.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3'))

/** An account as a form edits it: the fields of `empty` as texts, its days as the date picker writes them. */
export function textsOf<Values extends Texts>(empty: Values, account: object): Values {
  const texts = Object.keys(empty).map((name) => {
    const text = String(Reflect.get(account, name) ?? '')
    return [name, name.endsWith('_date') ? pickerDay(text) : text]
  })
  return Object.fromEntries(texts) as Values
}

type ProviderFields<Values> = {
  [Name in keyof Values]: Name extends `${string}_end_date` ? string | number : string
}

/** Back again: days without dashes, and `noEnd` as the last one of what holds for good. */
export function providerFields<Values extends Texts>(values: Values, noEnd: 0 | '0') {
  const fields = Object.entries(values).map(([name, text]) => {
    if (!name.endsWith('_date')) return [name, text]
    const holdsForGood = values[name.replace('end_date', 'validity_type')] === Validity.forGood
    return [name, holdsForGood ? noEnd : text.replaceAll('-', '')]
  })
  return Object.fromEntries(fields) as ProviderFields<Values>
}
