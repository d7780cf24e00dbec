import { storedRecord } from '@/platform/storage'

const opened = storedRecord<string[]>('opened_builds', () => [])

/** The client builds whose stores or goods this phone has shown: theirs may lie in the mall's cart. */
export const openedBuilds = {
  get: opened.get,
  add(build: string) {
    if (!opened.get().includes(build)) opened.set([...opened.get(), build])
  },
}
