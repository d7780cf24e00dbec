const held = new Map<string, unknown>()
let nextKey = 1

/**
 * Keeps a value in memory for the page that is opened next and gives the key that goes into its query.
 * For what must not stand in an address: passwords, card and identity numbers.
 */
export function handOver(value: unknown) {
  const key = `memo-${nextKey++}`
  held.set(key, value)
  return key
}

/** The value behind a key, once; nothing after a reload, when the page has to start over. */
export function takeHandedOver<Value>(key: string) {
  const value = held.get(key) as Value | undefined
  held.delete(key)
  return value
}
