import { onBackPress, pageStack, redirectTo, usePage } from '@/platform/pages'

interface WayBack {
  /** Only where nothing lies below the page, as after a link; the home page would come instead. */
  ifAlone?: boolean
  /** `relaunch` closes all pages below, too. */
  go?: (route: string) => void
}

/** The way back from the page leads to `route`, whatever lies below. */
export function useWayBack(route: string, { ifAlone = false, go = redirectTo }: WayBack = {}) {
  const page = usePage()
  onBackPress(() => {
    const below = pageStack().open.at(-2)
    // What lies right below is shown as it was left.
    if (below && (ifAlone || below.address.route === route)) return false
    page.moveOnLater(0, () => go(route))
    return true
  })
}
