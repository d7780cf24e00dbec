import { computed, reactive, ref } from 'vue'
import type { ApiReply } from './contract'
import { accepted } from './failure'
import { request } from './request'
import type { PagedData } from './pagedReply'
import { usePagedList } from './usePagedList'

/**
 * `usePagedList` for a page that keeps the rows itself: `vdGetList` loads the first page of an address, scrolling and
 * pulling down load the others, and the reply of each is handed on. `vd_total_status` tells further rows from a new start.
 */
export function useVdList<Row>({ limit = 10 } = {}) {
  type Data = PagedData<Row>
  const vd_page = ref(1)
  const vd_page_count = ref(1)
  type Handler = (reply: ApiReply<Data>) => void
  let onReply: Handler = () => {}
  let load: (page: object) => Promise<Data> = () => Promise.reject(new Error('vdGetList comes first'))

  const list = usePagedList<Row, Data>({
    limit,
    start: 'manual',
    load: (request) => load(request),
    onData(data, page) {
      vd_page.value = page
      vd_page_count.value = Number(data?.page_count ?? vd_page_count.value)
      onReply({ code: 0, msg: '', data })
    },
  })

  function vdGetList(
    url: string,
    showLoading: boolean,
    handler: Handler,
    params: object = {},
    method = 'GET',
  ) {
    onReply = handler
    load = (page) => accepted(request<Data>({ url, method, showLoading, data: { ...page, ...params } }))
    return list.restart()
  }

  return reactive({
    vdGetList,
    vd_page,
    vd_page_count,
    vd_limit: limit,
    vd_loadStatus: computed(() =>
      list.status === 'loading' || list.status === 'nomore' ? list.status : 'loadmore',
    ),
    vd_total_status: computed(() => vd_page.value > 1),
  })
}
