interface Message {
  action?: unknown
  url?: unknown
}

/** Where a doctor's page leads once it is done. It tells several things at a time, of which the first one counts. */
export function nextRoute(told: unknown) {
  const [first] = [told].flat() as (Message | null | undefined)[]
  if (first?.action !== 'finishOrder' || typeof first.url !== 'string') return undefined
  return /#(.+)/.exec(first.url)?.[1]
}
