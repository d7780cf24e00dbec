import { onBackPress } from '@/platform/pages'

/** Going back closes what lies over the page, and only then leaves the page. */
export function closeOnBack(isOpen: () => boolean | undefined, close: () => unknown) {
  onBackPress(() => {
    if (!isOpen()) return false
    void close()
    return true
  })
}
