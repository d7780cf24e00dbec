import type { CardBehaviourRow } from '@/editions/businessCards/records'

/** The log by days: one that ends a page of the list may go on with the next. */
export function joinDays(groups: readonly CardBehaviourRow[][]) {
  const days = new Map<string | undefined, CardBehaviourRow[]>()
  for (const group of groups) {
    const date = group[0]?.date
    days.set(date, [...(days.get(date) ?? []), ...group])
  }
  return [...days.values()]
}
