import { storedRecord } from '@/platform/storage'

const most = 12
const entry = storedRecord<Record<string, string[]>>('searchHistory', () => ({}), { personal: true })

/** The words that were searched last, newest first; each kind of search has its own. */
export function recentWords(kind: string) {
  return {
    read: () => entry.get()[kind] ?? [],
    add(word: string) {
      const words = [word, ...this.read().filter((known) => known !== word)].slice(0, most)
      entry.set({ ...entry.get(), [kind]: words })
    },
    clear: () => entry.set({ ...entry.get(), [kind]: [] }),
  }
}
