import type { DemoPerson } from '../stock/people/people'
import type { StaffRole } from '../stock/people/staff'

export interface Sample {
  route: string
  query: Record<string, string | number>
  /** Who opens it. */
  as: DemoPerson
  /** The back office that they work in: its pages ask for a login of its own. */
  staff?: StaffRole
  /** Given for an add-on's entry pages: "全部应用" lists them by it, each name once. */
  title?: string
  /** Who opens a page that neither the app nor this mall has a link to: a payment service, say. */
  openedBy?: string
}

// By address: an answers file that is loaded anew after an edit names its samples again.
const named = new Map<string, Sample>()

/** Names a page with a query that this mall can answer: `sample('/plugins/pages/goods/detail', { proId: 1 })`. */
export function sample(
  route: string,
  query: Sample['query'] = {},
  { as = 'shopper', ...how }: Partial<Omit<Sample, 'route' | 'query'>> = {},
) {
  named.set(JSON.stringify([route, query, as, how.staff]), { route, query, as, ...how })
}

export function allSamples() {
  return [...named.values()]
}

const pageFiles = Object.keys(import.meta.glob('/src/routes/**/*.page.{vue,ts}'))
export const appRoutes = pageFiles.map((file) => file.replace(/^\/src\/routes|\.page\.\w+$/g, '')).sort()

/** Every page of the app with the queries that are named for it, or with none. */
export function appPages(): Sample[] {
  return appRoutes.flatMap((route) => {
    const samples = allSamples().filter((one) => one.route === route)
    return samples.length ? samples : [{ route, query: {}, as: 'shopper' as const }]
  })
}
