/** Which pages of a list somebody has before their eyes, by where they were when the end of each came up. */
export function useSeenPages() {
  let top = 0
  const ends: number[] = []
  return {
    scrollTo: (scrolled: number) => void (top = scrolled),
    reachEnd: (page: number) => void (ends[page] = top),
    /** Of so many pages those that are on the screen, or less than another one away. */
    near(count: number) {
      const { innerHeight: screen } = window
      const startsAbove = (page: number) => page === 1 || (ends[page - 1] ?? 0) <= top + screen
      const endsBelow = (page: number) => page === count || (ends[page] ?? 0) + 2 * screen >= top
      const pages = Array.from({ length: count }, (_, place) => place + 1)
      return pages.filter((page) => startsAbove(page) && endsBelow(page))
    },
  }
}
