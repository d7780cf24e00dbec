import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'

// Two names for one person: links and posters say `pid`, the request service `parentId`.
const entries = [storedText('pid'), storedText('parentId')]

export function readInviter() {
  return entries[1]?.get() ?? ''
}

/** Keeps who invited this phone's user; anything but another person's id is ignored. */
export function keepInviter(value: unknown) {
  const id = String(value ?? '').trim()
  if (!/^[1-9]\d*$/.test(id) || id === String(useRootStore().userInfo?.user_id ?? '')) return false
  for (const entry of entries) entry.set(id)
  return true
}
