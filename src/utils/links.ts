/** `&` and `#` would end a value, a lone `%` would spoil its decoding. */
function keepApart(value: unknown) {
  return String(value).replace(/[&#]|%(?![\da-f]{2})/gi, encodeURIComponent)
}

/** The address with `params` set in its query: known keys keep their place, new ones follow. */
export function appendUrlParams(url: string, params: Record<string, string | number | boolean> = {}) {
  const [base = '', query = ''] = url.split('?')
  const pairs = new Map(
    query
      .split('&')
      .filter(Boolean)
      .map((pair) => {
        const [key = '', ...value] = pair.split('=')
        return [key, value.join('=')]
      }),
  )
  for (const [key, value] of Object.entries(params)) pairs.set(key, keepApart(value))
  return `${base}?${[...pairs].map(([key, value]) => `${key}=${value}`).join('&')}`
}
