import { storedRecord } from '@/platform/storage'

interface Kept {
  data: unknown
  until: number
}

const dayMs = 24 * 60 * 60 * 1000

// A prefix of their own: the plain entry of the same key stays readable as text.
function entryOf(key: string) {
  return storedRecord<Kept | null>(`expiring.${key}`, () => null, { personal: true })
}

/** Entries that are forgotten after some days, and when the person signs out. */
export const $storage = {
  setStorage({ data, key }: { data: unknown; key: string }, { d: days }: { d: number }) {
    entryOf(key).set({ data, until: Date.now() + days * dayMs })
  },
  /** Nothing once the entry's days are over. */
  getStorage(key: string): unknown {
    const entry = entryOf(key)
    const kept = entry.get()
    if (kept && kept.until > Date.now()) return kept.data
    entry.remove()
    return undefined
  },
}
