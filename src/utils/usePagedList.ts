import { computed, onScopeDispose, reactive, ref, shallowRef, watch } from 'vue'
import type { WatchSource } from 'vue'
import { onPageShow, onPullDown, onReachBottom } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { ApiReply } from './contract'
import { accepted, failureText } from './failure'

export interface PageRequest {
  page: number
  limit: number
}

/** Where the rows and the end of the list stand in a reply of the usual shapes. */
export interface PagedData<Row> {
  list?: Row[] | { list?: Row[]; page_count?: number | string; row_count?: number | string }
  detail_list?: Row[]
  page_count?: number | string
  row_count?: number | string
  total?: number | string
}

export interface PagedListOptions<Row, Data> {
  /** Asks for one page; a list whose server fixes the number of rows ignores `limit`. */
  load: (request: PageRequest) => Promise<ApiReply<Data>>
  /** Where the rows are, when not in `list`, `list.list` or `detail_list`. */
  rows?: (data: Data) => Row[]
  /** How many pages there are, when neither `page_count` nor `row_count` tells. Without any of them a short page is the last. */
  pageCount?: (data: Data) => number | undefined
  limit?: number
  /** Rows with a key that is already shown replace it: a list that moves while it is read shows no row twice. */
  key?: (row: Row) => string | number
  /** Filters: a change empties the list and starts anew. */
  restartOn?: WatchSource<unknown>[]
  /** When the first page is asked for: at once, on each showing of the page, or when `restart` is called. */
  start?: 'open' | 'show' | 'manual'
  /** False for a list inside a popup or tab that doesn't scroll with the page. */
  followsPage?: boolean
  /** The whole list comes with one reply. */
  unpaged?: boolean
  /** True: a failure isn't toasted, only the list's footer tells. */
  silent?: boolean
  /** Reply codes that the page acts on itself; they end the load without a message. */
  onCode?: (reply: ApiReply<Data>) => boolean
  /** Reads what else the reply of a page carries: totals, labels. */
  onData?: (data: Data, page: number) => void
}

export type ListStatus = 'idle' | 'loading' | 'loadmore' | 'nomore' | 'failed'

function usualRows<Row>(data: PagedData<Row> | undefined): Row[] {
  const list = data?.list ?? data?.detail_list
  return (Array.isArray(list) ? list : list?.list) ?? []
}

function usualPageCount<Row>(data: PagedData<Row> | undefined, limit: number) {
  const counts = data?.list && !Array.isArray(data.list) ? { ...data, ...data.list } : data
  if (counts?.page_count !== undefined) return Number(counts.page_count)
  const rowCount = counts?.row_count ?? counts?.total
  return rowCount === undefined ? undefined : Math.ceil(Number(rowCount) / limit)
}

/**
 * A list that grows as the page is scrolled and starts anew when it is pulled down or a filter changes.
 * One request runs at a time, the newest filter wins, and a failed page is asked for again.
 */
export function usePagedList<Row, Data = PagedData<Row>>(options: PagedListOptions<Row, Data>) {
  const { limit = 10, start = 'open', followsPage = true } = options
  const rows = shallowRef<Row[]>([])
  const status = ref<ListStatus>('idle')
  const failure = ref('')
  const loadedPages = ref(0)
  let round = 0
  let running: Promise<void> | undefined

  const readRows = options.rows ?? ((data: Data) => usualRows<Row>(data as PagedData<Row>))

  function isLast(data: Data, page: number, received: number) {
    if (options.unpaged) return true
    const pages = options.pageCount ? options.pageCount(data) : usualPageCount(data as PagedData<Row>, limit)
    return pages === undefined ? received < limit : page >= pages
  }

  function merge(known: Row[], received: Row[]) {
    const { key } = options
    if (!key) return [...known, ...received]
    const byKey = new Map([...known, ...received].map((row) => [key(row), row]))
    return [...byKey.values()]
  }

  async function loadPage(page: number, mine: number) {
    status.value = 'loading'
    try {
      const reply = await options.load({ page, limit })
      if (mine !== round) return
      if (reply.code !== 0 && options.onCode?.(reply)) {
        status.value = 'nomore'
        return
      }
      const data = await accepted(reply)
      const received = readRows(data)
      rows.value = merge(page === 1 ? [] : rows.value, received)
      loadedPages.value = page
      status.value = isLast(data, page, received.length) ? 'nomore' : 'loadmore'
      options.onData?.(data, page)
    } catch (error) {
      if (mine !== round) return
      const text = failureText(error)
      if (text === undefined) console.error(error)
      failure.value = text ?? '加载失败'
      status.value = 'failed'
      if (!options.silent) toast(failure.value)
    }
  }

  function run(page: number) {
    const mine = round
    const load = loadPage(page, mine).finally(() => {
      if (running === load) running = undefined
    })
    running = load
    return load
  }

  /** Loads the next page; also the one that failed. */
  function more(): Promise<void> {
    if (running) return running
    if (status.value === 'nomore' || status.value === 'idle') return Promise.resolve()
    return run(loadedPages.value + 1)
  }

  /** Starts anew from page 1. The old rows stay until the new ones are there, unless `empty` says that they no longer apply. */
  function restart({ empty = false } = {}) {
    round += 1
    loadedPages.value = 0
    if (empty) rows.value = []
    return run(1)
  }

  if (options.restartOn) watch(options.restartOn, () => void restart({ empty: true }))
  if (start === 'open') void restart()
  if (start === 'show') onPageShow(() => void restart())
  if (followsPage) {
    onReachBottom(() => {
      if (status.value === 'loadmore') void more()
    })
    onPullDown(() => restart())
  }
  onScopeDispose(() => {
    round = -1
  })

  return reactive({
    rows,
    status,
    failure,
    /** Loaded, and there is nothing. */
    isEmpty: computed(() => status.value === 'nomore' && rows.value.length === 0),
    /** The first page is on its way and nothing is shown yet. */
    isFirstLoad: computed(() => (status.value === 'loading' || status.value === 'idle') && rows.value.length === 0),
    more,
    restart,
    /** Changes rows in place: a removed coupon, a changed count. */
    setRows: (changed: Row[]) => void (rows.value = changed),
  })
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
