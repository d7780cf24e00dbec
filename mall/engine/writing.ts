import type { AnyEndpoint } from '@/utils/server/contract'
import { isRecord } from '@/utils/values/data'

const isSwitch = (name: string, value: unknown) => /^(is|has|can)_/.test(name) && (value === 0 || value === 1)

/**
 * Whether a server writes `2` or `"2"`, and `1` or `true`, is up to its database and its language: no page may count on
 * either.
 */
const writings: ((value: unknown, name: string) => unknown)[] = [
  (value) => value,
  (value) => (typeof value === 'number' ? String(value) : value),
  (value, name) => {
    if (isSwitch(name, value)) return value === 1
    return typeof value === 'string' && /^(0|[1-9]\d{0,8})$/.test(value) ? Number(value) : value
  },
]

/** A call is always answered in the same writing. */
function writingOf(path: string) {
  const sum = [...path].reduce((total, letter) => total + letter.charCodeAt(0), 0)
  return writings[sum % writings.length] ?? writings[0]
}

/**
 * The reply's data as a server may write it; where 1 and "1" mean different things, as it stands. A few calls have some of
 * it beside `data`.
 */
export function written(data: unknown, { path, kindOf, options: { beside } }: AnyEndpoint) {
  const write = writingOf(path)
  const writeAll = (value: unknown, name: string): unknown => {
    // The blocks of a composed page.
    if (name === 'content' && String(value).startsWith('[{'))
      return JSON.stringify(writeAll(JSON.parse(String(value)), name))
    if (Array.isArray(value)) return value.map((item) => writeAll(item, name))
    if (typeof value !== 'object' || value === null)
      return ['asSent', 'whole'].includes(kindOf(name)) ? value : write?.(value, name)
    const fields = Object.entries(value)
    return Object.fromEntries(
      fields.map(([key, item]) => [key, writeAll(item, /^-?\d+$/.test(key) ? name : key)]),
    )
  }
  if (!beside || !isRecord(data)) return { data: writeAll(data, 'data') }
  const [outer, inner] = [true, false].map((isBeside) =>
    Object.entries(data).filter(([name]) => beside.includes(name) === isBeside),
  )
  const besideData = writeAll(Object.fromEntries(outer ?? []), 'data')
  return { ...(besideData as object), data: inner?.length ? writeAll(Object.fromEntries(inner), 'data') : [] }
}
