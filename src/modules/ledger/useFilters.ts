import { computed, reactive, type ComputedRef } from 'vue'
import { typedSearch } from '@/utils/values/typed'
import { periodOf, rangeOf } from './period'
import type { AnyFilter, LedgerFilter } from './types'

type Query = Record<string, unknown>
type Choice = Extract<AnyFilter, { kind: 'choice' }>

export const optionKey = ({ query, info }: Choice['options'][number]) => JSON.stringify([query, info])
/** The option that is set, or the one to start with when there is none or a reply has taken it away. */
export const optionOf = ({ options, initial = 0 }: Choice, key?: string) =>
  options.find((option) => optionKey(option) === key) ?? options[initial]

/** What is set before the person has set anything. Some servers insist on the word of a search, also on an empty one. */
function startOf(filter?: AnyFilter) {
  if (filter?.kind === 'search') return ''
  return filter?.kind === 'month' ? filter.initial : undefined
}

/** What a filter sends for what is set: a text, a month, both ends of a range, an option's key, or a period. */
function sentBy(filter: AnyFilter, set: string | undefined) {
  if (filter.kind === 'clear') return undefined
  if (filter.kind === 'choice') return optionOf(filter, set)
  if (filter.kind === 'period') {
    const { days, option } = periodOf(filter, set)
    return {
      query: { ...filter.query(days), ...option?.query },
      info: { ...filter.info?.(days), ...option?.info },
    }
  }
  if (set === undefined) return undefined
  if (filter.kind !== 'range') return { query: filter.query(set), info: filter.info?.(set) }
  const range = rangeOf(set)
  return { query: filter.query(range), info: filter.info?.(range) }
}

/** The same record until it has other values: a list starts anew when it gets another. */
function steady(read: () => Query) {
  return computed<Query>((former) => {
    const now = read()
    return former && JSON.stringify(former) === JSON.stringify(now) ? former : now
  })
}

/**
 * What the person has set, and what list and summary are asked with for that; `tabInfo` is the chosen tab's part. A page
 * of its own names what its call takes, and loads anew when that changes:
 * `const period = useFilters<QueryOf<typeof api.log>>(() => [{ kind: 'period', … }])`, `watch(() => period.listQuery, log.load)`.
 */
export function useFilters<Asked extends object = Query>(
  given: () => readonly LedgerFilter<NoInfer<Asked>>[],
  tabInfo?: () => Query | undefined,
) {
  const filters = given as () => readonly AnyFilter[]
  /** By kind and place: a page may write its filters anew with each reply, and a tab may have others. */
  const settings = reactive(new Map<string, string>())
  const slot = (place: number) => `${filters()[place]?.kind}${place}`

  const valueOf = (place: number) => settings.get(slot(place)) ?? startOf(filters()[place])

  /** What has been typed since the last search, by the field's place: one button searches for all of it. */
  const typed = reactive(new Map<number, string>())
  function search() {
    for (const [place, text] of typed) settings.set(slot(place), typedSearch(text))
    typed.clear()
  }

  const sent = () => filters().map((filter, place) => sentBy(filter, valueOf(place)))
  const all = (parts: (Query | undefined)[]) => Object.assign({}, ...parts) as Query

  return reactive({
    filters: computed(filters),
    listQuery: steady(() => all(sent().map((part) => part?.query))) as ComputedRef<Partial<Asked>>,
    infoQuery: steady(() => all([tabInfo?.(), ...sent().map((part) => part?.info)])),
    valueOf,
    textIn: (place: number) => typed.get(place) ?? valueOf(place) ?? '',
    type: (place: number, text: string) => void typed.set(place, text),
    search,
    /** What stands in the search fields counts too. */
    set(place: number, value: string) {
      search()
      settings.set(slot(place), value)
    },
    clear() {
      settings.clear()
      typed.clear()
    },
  })
}

/** Whatever the call takes. */
export type Narrowed = Omit<ReturnType<typeof useFilters>, 'listQuery'>
