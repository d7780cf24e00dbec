import { webAddress } from '@/platform/browser'

/** A partner's web address that may be told who comes: an encrypted one, at the partner's own host where the mall names it. */
export function partnerAddress(link: unknown, host?: unknown) {
  const address = webAddress(typeof link === 'string' ? link : '')
  if (!address?.startsWith('https:')) return undefined
  return host && new URL(address).host !== host ? undefined : address
}

export function withToken(address: string, token: string) {
  return `${address}${address.includes('?') ? '&' : '?'}token=${encodeURIComponent(token)}`
}
