import { decodeText } from '@/platform/decodeText'

function parse(text: string): { value: unknown } | undefined {
  try {
    return { value: JSON.parse(text) }
  } catch {
    return undefined
  }
}

/** Has it fields? A list has, too. */
export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null
}

/** A list is no record, and neither is a plain value. */
function fits(value: unknown, fallback: unknown) {
  if (typeof fallback !== 'object' || fallback === null) return true
  return isRecord(value) && Array.isArray(value) === Array.isArray(fallback)
}

export function isJSON(text: string) {
  return parse(text) !== undefined
}

/**
 * Reads JSON from outside: a query, a scanned code, the storage. Text may still be URI-encoded.
 * What can't be read, or is of another kind than a list or record given as fallback, gives the fallback.
 */
export function safeParseJSON<Value>(value: unknown, fallback: Value): Value
export function safeParseJSON<Value = unknown>(value: unknown): Value | null
export function safeParseJSON(value: unknown, fallback: unknown = null): unknown {
  if (value === undefined || value === null) return fallback
  if (typeof value !== 'string') return value
  const parsed = parse(value) ?? parse(decodeText(value))
  return parsed && fits(parsed.value, fallback) ? parsed.value : fallback
}

/** What stands at the end of `keys`, each a step deeper; the fallback when a step is missing. */
export function getObjValue<Value>(record: unknown, keys: readonly string[], fallback: Value): Value {
  let found: unknown = record
  for (const key of keys) {
    if (typeof found !== 'object' || found === null || !Object.hasOwn(found, key)) return fallback
    found = Reflect.get(found, key)
  }
  return (found ?? fallback) as Value
}

/** A copy of plain data that shares nothing with the original; reactive records are fine. */
export function deepClone<Value>(record: Value): Value {
  return record === undefined ? record : (JSON.parse(JSON.stringify(record)) as Value)
}

/** Cuts a copy of the list into pieces of `size`; the last one may be shorter. */
export function transArr<Item>(list: readonly Item[], size: number): Item[][] {
  const copy = deepClone(list)
  const step = Math.max(1, Math.floor(size) || 1)
  return Array.from({ length: Math.ceil(copy.length / step) }, (_, index) =>
    copy.slice(index * step, (index + 1) * step),
  )
}
