import { decodeText } from '../decodeText'

/** A page's address: its route, which is its file's path, and its query. */
export interface Address {
  route: string
  query: Record<string, string>
}

export type QueryValue = string | number | boolean | object | null | undefined
export type QueryInput = Record<string, QueryValue>

/** Decodes each value once. A text that isn't well encoded stays as it came. */
export function parseAddress(address: string): Address {
  const [path = '', ...rest] = (address.split('#')[0] ?? '').split('?')
  const pairs = rest
    .join('?')
    .split('&')
    .filter(Boolean)
    .map((pair) => {
      const [name = '', ...value] = pair.split('=')
      return [decodeText(name), decodeText(value.join('='))]
    })
  return { route: path, query: Object.fromEntries(pairs) }
}

function valueText(value: unknown) {
  return typeof value === 'object' ? JSON.stringify(value) : String(value)
}

function queryPairs(query: object): [name: string, text: string][] {
  const present = Object.entries(query).filter(([, value]) => value !== undefined && value !== null)
  return present.flatMap(([name, value]) =>
    (name.endsWith('[]') ? [value].flat() : [value]).map((one): [string, string] => [name, valueText(one)]),
  )
}

const queryTexts = (query: object) => Object.fromEntries(queryPairs(query))

/**
 * Encodes each value once; absent values are left out, records travel as JSON text. A list does, too, unless its name
 * ends in "[]": then its entries stand one after the other.
 */
export function formatQuery(query: object) {
  return queryPairs(query)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
    .join('&')
}

export function formatAddress({ route, query }: { route: string; query: QueryInput }) {
  const text = formatQuery(query)
  return text ? `${route}?${text}` : route
}

/** The page that a web address of the app names. Shared links name it behind a `#`. */
export const pageNamedBy = ({ hash, pathname, search }: Pick<URL, 'hash' | 'pathname' | 'search'>) =>
  hash.startsWith('#/') ? hash.slice(1) : pathname + search

/** The same list, whichever of its tabs is named, but not the page of another record. */
export const isSamePage = (one: Address, other: Address) =>
  one.route === other.route &&
  Object.entries(one.query).every(([key, value]) => (other.query[key] ?? value) === value)

function resolvePath(path: string, from: string) {
  const folder = path.startsWith('/') ? '' : from.slice(0, from.lastIndexOf('/'))
  const steps: string[] = []
  for (const step of `${folder}/${path}`.split('/')) {
    if (step === '..') steps.pop()
    else if (step && step !== '.') steps.push(step)
  }
  return `/${steps.join('/')}`
}

/** The address that `target` means on the page `from`: relative routes resolve against that page's folder. */
export function resolveAddress(target: string, query: QueryInput = {}, from = '/'): Address {
  const written = parseAddress(target)
  const route = written.route ? resolvePath(written.route, from) : from
  return { route, query: { ...written.query, ...queryTexts(query) } }
}
