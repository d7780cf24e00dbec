import type { DemoPerson } from './people'

export interface Sample {
  route: string
  query: Record<string, string | number>
  /** Who opens it. */
  as: DemoPerson
  /** Given for an add-on's entry pages: "全部应用" lists them by it. */
  title?: string
}

export const samples: Sample[] = []

/** Names a page with a query that this mall can answer: `sample('/plugins/pages/goods/detail', { proId: 1 })`. */
export function sample(
  route: string,
  query: Sample['query'] = {},
  { as = 'shopper', title }: Partial<Pick<Sample, 'as' | 'title'>> = {},
) {
  samples.push({ route, query, as, title })
}
