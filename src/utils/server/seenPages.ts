/**
 * Which pages of a long list to read anew: at once those that somebody has before their eyes, the ones above as they
 * come back to them.
 */
export function useSeenPages() {
  let top = 0
  /** How far somebody had scrolled when the end of each page came up. */
  const ends: number[] = []
  /** Those that may have changed since they came. */
  const outdated = new Set<number>()

  /** Of so many pages those that are on the screen, or less than another one away. */
  function near(count: number) {
    const { innerHeight: screen } = window
    const startsAbove = (page: number) => page === 1 || (ends[page - 1] ?? 0) <= top + screen
    const endsBelow = (page: number) => page === count || (ends[page] ?? 0) + 2 * screen >= top
    const pages = Array.from({ length: count }, (_, place) => place + 1)
    return pages.filter((page) => startsAbove(page) && endsBelow(page))
  }
  return {
    scrollTo: (scrolled: number) => void (top = scrolled),
    reachEnd: (page: number) => void (ends[page] = top),
    hasCome: (page: number) => void outdated.delete(page),
    /** All are outdated now: answers which ones to ask for at once. */
    outdate(count: number) {
      for (let page = 1; page <= count; page += 1) outdated.add(page)
      return near(count)
    },
    due: (count: number) => (outdated.size ? near(count).filter((page) => outdated.has(page)) : []),
  }
}
