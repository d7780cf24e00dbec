import { onScopeDispose } from 'vue'
import { onPageShow, pageStack } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

/** The pages that lead to one, the first one first. */
type RouteMap = { route: string; query: Record<string, string> }[]

export const cardVisitApi = coreApi('business-card/v1', {
  event: post<{ event: 'leaveStr'; route_map: RouteMap; seconds: number }, null>('default/event', {
    once: false,
  }),
})

const createRouteMap = (): RouteMap =>
  pageStack().open.map(({ address: { route, query = {} } }) => ({ route, query }))

/** Who comes to a goods by somebody's business card is told to its owner when they leave. */
export function reportCardVisit() {
  let routeMap: RouteMap | undefined
  let since = 0
  onPageShow(() => {
    if (!isInstallAddons('BusinessCard')) return
    routeMap = createRouteMap()
    since = Date.now()
  })
  onScopeDispose(() => {
    if (!routeMap) return
    const seconds = Math.round((Date.now() - since) / 1000)
    // Nobody waits for it, and a lost one is no harm.
    cardVisitApi.event
      .reply({ event: 'leaveStr', route_map: routeMap, seconds })
      .catch((failure: unknown) => console.info('visit not reported', failure))
  })
}
