import { storedRecord } from '@/platform/storage'

const entry = storedRecord<{ data: number; expire: number } | null>('pelindor_share_id', () => null)
const validMs = 7 * 24 * 60 * 60 * 1000

/** Whose link led to the shops' goods: the next order names them, if it is made within a week. */
export const sharer = {
  keep(userId: number) {
    if (userId > 0) entry.set({ data: userId, expire: Date.now() + validMs })
  },
  /** 0: nobody, or too long ago. */
  get() {
    const { data, expire } = entry.get() ?? { data: 0, expire: 0 }
    if (Date.now() <= expire) return data
    entry.remove()
    return 0
  },
  forget: entry.remove,
}
