import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface ContentCategory {
  id: number | ''
  name: string
}

/** A short video with a text to publish it with. */
export interface ContentMatrixItem {
  id: number
  title?: string
  cover_pic?: string
  /** Missing while there is only a text. */
  media_url?: string
  content?: string
}

export const contentMatrixApi = coreApi('content-matrix/v1/default', {
  getCateList: get<{}, ContentCategory[]>('get-type'),
  /** `tid` and `keyword` are empty for all. */
  getList: get<PageQuery & { tid: number | ''; keyword: string }, PageList<ContentMatrixItem>>(
    'get-content-list',
    { showLoading: true },
  ),
})
