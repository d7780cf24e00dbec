/** What a value is worth in the place of another: servers send "1" for 1, and null for what nobody has filled in. */
function alike(value: unknown, former: unknown) {
  if (typeof former === 'string') return String(value)
  return typeof former === 'number' ? Number(value) : value
}

/** Of these 0 means that nobody has measured them. */
const measures = ['height', 'weight']

/** Fills a form from a saved record: only fields that it has, each with a value of its kind. */
export function takeOver(values: Record<string, unknown>, saved: Record<string, unknown>) {
  for (const [name, former] of Object.entries(values)) {
    const value = saved[name]
    const isKnown = value !== undefined && value !== null && !(measures.includes(name) && Number(value) === 0)
    if (isKnown) values[name] = alike(value, former)
  }
}
