import { onBackPress, pageStack, redirectTo } from '@/platform/pages'

/** Alone on the phone, the page leads back to `route` in place of the home page. */
export function useWayBack(route: string) {
  onBackPress(() => {
    if (pageStack().open.length > 1) return false
    redirectTo(route)
    return true
  })
}
