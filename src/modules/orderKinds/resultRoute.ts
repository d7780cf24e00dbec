import { safeParseJSON } from '@/utils/values/data'

/** The page that a reply names for after the payment: JSON text `{route}`, a route, or nothing. */
export function resultRoute(page: unknown): string {
  const read = safeParseJSON(page)
  const route = typeof read === 'object' && read !== null && 'route' in read ? read.route : page
  return typeof route === 'string' && route.startsWith('/') && !route.startsWith('//') ? route : ''
}
