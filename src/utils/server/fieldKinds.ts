import { isNothing } from './failure'

/**
 * Whether a server sends `2` or `"2"` is up to its database and its language. In the app each field is one of both,
 * whatever call brings it: by its name, as below, or as its group or call says.
 */
export interface FieldKinds {
  numbers?: readonly string[]
  texts?: readonly string[]
  /** Where 1 and "1" mean different things. "others": all that aren't named beside it, for a record that goes back whole. */
  asSent?: readonly string[] | 'others'
  /** Each is one record, whatever it is called: an empty list in its place means that there is none. */
  singles?: readonly string[]
}

/** What a field of this name is; "whole" goes back as it came. */
export type KindOf = (name: string) => keyof FieldKinds | 'whole'

const numberNames =
  /^(is|can|enable|has|hide|show|every|effect|remain)_|^is[A-Z]|_enabled$|(^|_)(required|checked|hidden|id|ids|[cprt]id|counts?|status|nums?|type|subtype|pages?|stock|days?|level|seconds?|val|age|sex|gender|sort|limit|step|rank|progress|times|sales|quantity|size|setting|style|shipment|disabled|trans|receive|key|range|giving|use|at|lat|lng|latitude|longitude)$|^(score|total_pay_score|service_min|give_time|payment_expire_time|auto_receiving_time|platform_store_clerk_code)$/
const textNames =
  /_(text|added_num)$|^(pay_success_page|huifu_id|web_service_enterprise_id|(capital|change|marketing|open)_type|(change|current|currency|poundage|actual|withdraw)_num)$/

/** The first of the given kinds that names a field holds. */
export function fieldKinds(...given: FieldKinds[]): KindOf {
  return (name) => {
    for (const { numbers, texts, asSent, singles } of given) {
      if (numbers?.includes(name)) return 'numbers'
      if (texts?.includes(name)) return 'texts'
      if (singles?.includes(name)) return 'singles'
      if (asSent === 'others') return 'whole'
      if (asSent?.includes(name)) return 'asSent'
    }
    return numberNames.test(name) && !textNames.test(name) ? 'numbers' : 'texts'
  }
}

/** Bank "0102" and report "12E4" are names; long ones, such as order numbers, would lose their last digits. */
const isNumber = (text: string) =>
  /^-?(0|[1-9]\d*)(\.\d+)?$/.test(text) && Math.abs(Number(text)) <= Number.MAX_SAFE_INTEGER

/** Servers that add up in binary write 59.699999999999996 for 59.7, and 5.551115123125783e-17 for nothing. */
export function withoutCrumbs(value: unknown) {
  if (!/^-?(?=[\d.]{17})\d+\.\d+(e-\d+)?$/.test(String(value))) return value
  const rounded = Number(Number(Number(value).toFixed(10)).toPrecision(15)) + 0
  return typeof value === 'string' ? String(rounded) : rounded
}

function readValue(sent: unknown, kind: ReturnType<KindOf>, name: string) {
  if (kind === 'whole') return sent
  // Other servers write true and false for 1 and 0.
  const isSwitch = typeof sent === 'boolean' && (kind === 'numbers' || numberNames.test(name))
  const value = isSwitch ? Number(sent) : withoutCrumbs(sent)
  if (kind === 'numbers' && typeof value === 'string' && isNumber(value)) return Number(value)
  return kind === 'texts' && typeof value === 'number' ? String(value) : value
}

/**
 * Makes fields, at any depth, right where they come in; null counts as missing, except in what goes back whole. The
 * items of a list, and of a record that is keyed by numbers, are read by its name.
 */
export function readFields<Fields extends object>(fields: Fields, kindOf: KindOf, listed = ''): Fields {
  const isList = Array.isArray(fields)
  for (const [key, value] of Object.entries(fields)) {
    const name = /^-?\d+$/.test(key) ? listed : key
    if (isNothing(value) && kindOf(name) === 'singles') Reflect.deleteProperty(fields, key)
    else if (typeof value === 'object' && value !== null) readFields(value, kindOf, name)
    // What is called a list and isn't there has no items.
    else if ((value === null || value === '') && /list$/i.test(key)) Reflect.set(fields, key, [])
    else if (value === null && !isList && kindOf(name) !== 'whole') Reflect.deleteProperty(fields, key)
    else Reflect.set(fields, key, readValue(value, kindOf(name), name))
  }
  return fields
}
