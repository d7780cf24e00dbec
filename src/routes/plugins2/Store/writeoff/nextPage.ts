import { isAdmin } from './api'

const storePrefixes = ['11', '20', '21']

interface Done {
  /** "admin": in the store's name. */
  type: string
  /** As it was scanned; the order's own may differ. */
  scanned: string
  /** The order has a code of the mall's own clerks, who are paid for it. */
  earns: boolean
}

/** Where somebody goes on who has written a code off. */
export function nextPage({ type, scanned, earns }: Done) {
  const query = isAdmin(type) ? '?type=admin' : ''
  if (storePrefixes.includes(scanned.slice(0, 2))) return `/plugins2/Store/writeoff/index${query}`
  if (earns) return `/plugins4/platformStoreClerk/income_list${query}`
  return isAdmin(type) ? `/plugins2/Store/writeoff/index${query}` : '/plugins4/WriteOff/index'
}
