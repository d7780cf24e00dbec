import { computed, onScopeDispose, reactive, ref, shallowRef, watch, type WatchSource } from 'vue'
import {
  onPageScroll,
  onPageSearch,
  onPageShow,
  onPullDown,
  onReachBottom,
  onReconnect,
  usePageToast,
} from '@/platform/pages'
import { useDrawnRows } from '@/utils/page/useDrawnRows'
import { failureText, isLoginMissing } from './failure'
import { usualCounts, usualRows, type PagedData, type PageRequest, type RowOf } from './pagedReply'
import { useSeenPages } from './seenPages'
import { reloadInDoubt } from './unanswered'

export interface PagedListOptions<Row, Data> {
  /** Asks for one page; a list whose server fixes the number of rows ignores `limit`. */
  load: (request: PageRequest) => Promise<Data>
  /** Where the rows are, when not in `list` or `detail_list`, or in the `list` of either. */
  rows?: (data: Data) => Row[] | undefined
  /** How many pages there are, when neither `page_count` nor `row_count` tells. Without any count the list ends there. */
  pageCount?: (data: Data) => number | undefined
  /** For a server that counts nothing: a page with fewer rows than asked for is the last. */
  endsWithShortPage?: boolean
  limit?: number
  /** Rows with a key that is already shown replace it: a list that moves while it is read shows no row twice. */
  key?: (row: Row) => string | number | undefined
  /** Filters: a change empties the list and starts anew. */
  restartOn?: WatchSource<unknown>[]
  /** When the first page is asked for: at once, on each showing of the page, or when `restart` is called. */
  start?: 'open' | 'show' | 'manual'
  /**
   * False for a list inside a popup or tab that doesn't scroll with the page. "end": it grows at the page's end, and is
   * restarted by what is loaded anew when the page is pulled down.
   */
  followsPage?: boolean | 'end'
  /** The whole list comes with one reply. It is drawn bit by bit; "whole": at once, where a chart needs all of it. */
  unpaged?: boolean | 'whole'
  /** True: a failure isn't toasted, only the list's footer tells. */
  silent?: boolean
  /** Reads what else the reply of a page carries: totals, labels. */
  onData?: (data: Data, page: number) => void
}

export type ListStatus = 'idle' | 'loading' | 'loadmore' | 'nomore' | 'failed'

export interface PagedList<Row> {
  readonly rows: Row[]
  readonly status: ListStatus
  /** What a person is told of the last failure. */
  readonly failure: string
  /** It failed because nobody is logged in. */
  readonly needsLogin: boolean
  /** Loaded, and there is nothing. */
  readonly isEmpty: boolean
  /** The first page is on its way and nothing is shown yet. */
  readonly isFirstLoad: boolean
  /** Loads the next page; also the one that failed. */
  more(): Promise<void>
  /** Starts anew from page 1. The old rows stay until the new ones are there, unless `empty` says that they no longer apply. */
  restart(options?: { empty?: boolean }): Promise<void>
  /**
   * Shows anew what somebody sees of the list, for whoever has changed a row: they stay where they are. The rest is asked
   * for again as it comes in sight.
   */
  reload(): Promise<void>
  /** Tells how far a list that scrolls by itself has been scrolled. */
  scrolled(top: number): void
  /** Changes rows in place, or takes some out that the server no longer has. */
  setRows(changed: Row[]): void
}

/**
 * A list that grows as the page is scrolled and starts anew when it is pulled down or a filter changes.
 * One request runs at a time, the newest filter wins, and a failed page is asked for again.
 */
export function usePagedList<Row, Data>(
  options: PagedListOptions<Row, Data> & Required<Pick<PagedListOptions<Row, Data>, 'rows'>>,
): PagedList<Row>
export function usePagedList<Data>(options: PagedListOptions<RowOf<Data>, Data>): PagedList<RowOf<Data>>
export function usePagedList<Row, Data>(options: PagedListOptions<Row, Data>): PagedList<Row>
export function usePagedList<Row, Data>(options: PagedListOptions<Row, Data>) {
  const { limit = 10, start = 'open', followsPage = true } = options
  /** As they came. */
  const pages = shallowRef<Row[][]>([])
  const all = computed(() => merge(pages.value.flat()))
  const drawn = useDrawnRows(() => all.value)
  const rows = options.unpaged === true ? drawn.rows : all
  const status = ref<ListStatus>('idle')
  const failure = ref('')
  const needsLogin = ref(false)
  const toast = usePageToast()
  let loadedPages = 0
  let areMore = true
  /** As last told: a reply may leave the count out. */
  let knownPages = 1
  /** Rows of the first page: servers may have a size of their own. */
  let pageSize = limit
  let round = 0
  let running: Promise<void> | undefined
  /** The pages that were asked for last: when one of them fails, they are asked for again. */
  let asked = [1]
  const seen = useSeenPages()

  const readRows = options.rows ?? ((data: Data) => usualRows<Row>(data as PagedData<Row>))

  function isLast(data: Data, page: number, received: number, soFar: number) {
    if (options.unpaged) return true
    const counts = usualCounts(data as PagedData<Row>)
    const pages = options.pageCount ? options.pageCount(data) : counts.pages
    if (pages !== undefined) knownPages = pages
    // Counted in rows, as the server may have a page size of its own.
    else if (counts.rows !== undefined) return received === 0 || soFar >= counts.rows
    else if (options.endsWithShortPage) return received < limit
    // Pages may be counted without the filter.
    return page >= knownPages || (page === 1 && received === 0)
  }

  function merge(received: Row[]) {
    const { key } = options
    if (!key) return received
    // A row that the server gives no key is like no other.
    return [...new Map(received.map((row) => [key(row) ?? row, row])).values()]
  }

  /** Puts a page among the others, and answers whether it is the last. */
  function take(data: Data, page: number, others: Row[][]) {
    const read = readRows(data)
    const received = Array.isArray(read) ? read : []
    options.onData?.(data, page)
    if (page === 1) pageSize = received.length || limit
    others[page - 1] = received
    seen.hasCome(page)
    return isLast(data, page, received.length, others.slice(0, page).flat().length)
  }

  function fail(error: unknown) {
    const text = failureText(error)
    if (text === undefined) console.error(error)
    failure.value = text ?? '加载失败'
    needsLogin.value = isLoginMissing(error)
    status.value = 'failed'
    // Guests find the words in the list's place, with the way to the login, which a toast would cover.
    const isOnPage = needsLogin.value && !rows.value.length
    if (!options.silent && !isOnPage) toast(failure.value)
  }

  async function loadPages(numbers: number[], mine: number) {
    status.value = 'loading'
    const replies = await Promise.allSettled(
      numbers.map(async (page) => ({ page, data: await options.load({ page, limit }) })),
    )
    if (mine !== round) return
    const now = [...pages.value]
    try {
      let lost: PromiseRejectedResult | undefined
      let last = 0
      let isEnd = false
      for (const reply of replies) {
        // There may be fewer pages by now.
        if (isEnd) break
        if (reply.status === 'rejected') lost ??= reply
        else {
          const { page, data } = reply.value
          last = page
          // A server that has nothing may answer nothing at all.
          isEnd = take(data ?? ({} as Data), page, now)
        }
      }
      if (lost) fail(lost.reason)
      else {
        const isAbove = last < loadedPages && !numbers.includes(1)
        if (isEnd || !isAbove) {
          now.length = loadedPages = last
          areMore = !isEnd
        }
        status.value = areMore ? 'loadmore' : 'nomore'
        needsLogin.value = false
      }
    } catch (error) {
      fail(error)
    }
    pages.value = now
  }

  function run(numbers: number[]) {
    const mine = round
    asked = numbers
    const load = loadPages(numbers, mine).finally(() => {
      if (running === load) running = undefined
    })
    running = load
    return load
  }

  /** Of what has come, something isn't drawn yet. */
  const hasUndrawn = computed(() => status.value === 'nomore' && rows.value.length < all.value.length)

  function more(): Promise<void> {
    if (running) return running
    if (hasUndrawn.value) drawn.drawMore()
    if (status.value === 'nomore' || status.value === 'idle') return Promise.resolve()
    if (status.value === 'failed') return run(asked)
    seen.reachEnd(loadedPages)
    return run([loadedPages + 1])
  }

  function startAnew(numbers: number[]) {
    round += 1
    knownPages = 1
    return run(numbers)
  }

  function restart({ empty = false } = {}) {
    if (empty) pages.value = []
    loadedPages = 0
    drawn.startAnew()
    return startAnew([1])
  }

  function reload() {
    // The first page tells of the whole list, too: totals, names.
    return startAnew([...new Set([1, ...seen.outdate(Math.max(loadedPages, ...asked))])])
  }

  /** On the way up from where the list was read anew. */
  function scrolled(top: number) {
    seen.scrollTo(top)
    if (running || status.value === 'failed') return
    const due = seen.due(loadedPages)
    if (due.length) void run(due)
  }

  function setRows(changed: Row[]) {
    const isShorter = changed.length < rows.value.length
    const now = [...changed, ...all.value.slice(rows.value.length)]
    pages.value = pages.value.map((_, place, { length }) =>
      now.slice(place * pageSize, place + 1 < length ? (place + 1) * pageSize : undefined),
    )
    if (!isShorter || status.value === 'nomore' || status.value === 'idle') return
    // What follows has moved up on the server: the page that is no longer whole is asked for again.
    if (status.value === 'loadmore' || !asked.includes(1)) {
      loadedPages = Math.floor(changed.length / pageSize)
      asked = [loadedPages + 1]
    }
    if (status.value === 'loading') {
      // What is on its way may tell how the list was before.
      round += 1
      void run(asked)
    } else if (status.value === 'loadmore' && !loadedPages) void more()
  }

  if (options.restartOn) watch(options.restartOn, () => void restart({ empty: true }))
  if (start === 'open') void restart()
  onPageShow(() => {
    // Nothing to see but a failure: what stood in the way, a missing login perhaps, may be settled by now.
    if (start === 'show' || (status.value === 'failed' && !rows.value.length)) void reload()
  })
  onReconnect(() => {
    if (status.value === 'failed') void more()
  })
  reloadInDoubt((isRefused) => {
    // After a refusal the page may have asked itself.
    if (status.value !== 'idle' && !(isRefused && status.value === 'loading')) void reload()
  })
  if (followsPage) {
    onPageScroll(scrolled)
    onReachBottom(() => {
      if (status.value === 'loadmore' || hasUndrawn.value) void more()
    })
  }
  if (followsPage === true) {
    onPullDown(() => restart())
    // Other words have begun a new list already.
    onPageSearch(() => {
      const isAsked = status.value === 'loading' && asked.includes(1)
      if (status.value !== 'idle' && !isAsked) void restart({ empty: true })
    })
  }
  onScopeDispose(() => {
    round = -1
  })

  return reactive({
    rows,
    status: computed(() => (hasUndrawn.value ? 'loadmore' : status.value)),
    failure,
    needsLogin,
    isEmpty: computed(() => status.value === 'nomore' && rows.value.length === 0),
    isFirstLoad: computed(
      () => (status.value === 'loading' || status.value === 'idle') && rows.value.length === 0,
    ),
    more,
    restart,
    reload,
    scrolled,
    setRows,
  })
}

/** For a list that scrolls by itself: `@scroll="moreAtEnd(list, $event)"`. */
export function moreAtEnd(
  list: Pick<PagedList<unknown>, 'more' | 'scrolled'>,
  { currentTarget: view }: Event,
) {
  if (!(view instanceof HTMLElement)) return
  list.scrolled(view.scrollTop)
  if (view.scrollTop + view.clientHeight > view.scrollHeight - 40) void list.more()
}
