import type { DemoPerson } from '../stock/people'

export interface Sample {
  route: string
  query: Record<string, string | number>
  /** Who opens it. */
  as: DemoPerson
  /** Given for an add-on's entry pages: "全部应用" lists them by it. */
  title?: string
}

// By address: an answers file that is loaded anew after an edit names its samples again.
const named = new Map<string, Sample>()

/** Names a page with a query that this mall can answer: `sample('/plugins/pages/goods/detail', { proId: 1 })`. */
export function sample(
  route: string,
  query: Sample['query'] = {},
  { as = 'shopper', title }: Partial<Pick<Sample, 'as' | 'title'>> = {},
) {
  named.set(JSON.stringify([route, query, as]), { route, query, as, title })
}

export function allSamples() {
  return [...named.values()]
}
