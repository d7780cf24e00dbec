import { storedText, type StoredEntry } from '@/platform/storage'

/** What another page leaves for a course's own, which is loaded anew when one comes back to it. */
export const backRefresh = storedText('backRefresh')
export const refreshComment = storedText('refreshComment')

export const raise = (flag: StoredEntry<string>) => flag.set('1')

/** Whether it was raised since it was last taken. */
export function take(flag: StoredEntry<string>) {
  const isRaised = flag.get() !== ''
  flag.remove()
  return isRaised
}
