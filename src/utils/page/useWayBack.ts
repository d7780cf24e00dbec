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
    if (ifAlone && pageStack().open.length > 1) return false
    page.moveOnLater(0, () => go(route))
    return true
  })
}
