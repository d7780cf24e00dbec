import { onBackPress, relaunch, usePage } from '@/platform/pages'
import { homeRoute } from '@/store/root'

/** The way back leads to the mall's home page: who has scanned a station's code has no page before. */
export function useWayHome() {
  const page = usePage()
  onBackPress(() => {
    page.moveOnLater(0, () => relaunch(homeRoute))
    return true
  })
}
