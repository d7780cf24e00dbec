/**
 * Asked for the same again while its reply is on its way, the call goes out once: for a reply that fills two places of
 * a page.
 */
export function joined<Query, Data>(call: (query: Query) => Promise<Data>) {
  const waiting = new Map<string, Promise<Data>>()
  return (query: Query) => {
    const key = JSON.stringify(query)
    const reply = waiting.get(key) ?? call(query).finally(() => waiting.delete(key))
    waiting.set(key, reply)
    return reply
  }
}
