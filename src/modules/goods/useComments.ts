import { ref, shallowRef } from 'vue'
import { CommentFilter, type GoodsComment, type GoodsComments } from '@/utils/api/records/goods'
import type { PageQuery } from '@/utils/api/records/page'
import { usePagedList } from '@/utils/server/usePagedList'

export type LoadComments = (query: PageQuery & { type: CommentFilter }) => Promise<GoodsComments>

/** What buyers say, and how many say it, narrowed down by one of the tags that come with it. */
export function useComments(load: LoadComments) {
  const type = ref<CommentFilter>(CommentFilter.all)
  const summary = shallowRef<Pick<GoodsComments, 'comment_count' | 'level_arr'>>()
  const comments = usePagedList<GoodsComment, GoodsComments>({
    load: (page) => load({ ...page, type: type.value }),
    rows: (data) => data.comments?.list,
    pageCount: (data) => data.comments?.page_count,
    onData: (data) => (summary.value = data),
    restartOn: [type],
  })
  return { type, summary, comments }
}
