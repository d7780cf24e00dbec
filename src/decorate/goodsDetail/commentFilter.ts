import { CommentFilter, type GoodsComments } from '@/utils/api/records/goods'

const byName: Record<string, CommentFilter> = {
  好评: CommentFilter.good,
  中评: CommentFilter.middling,
  差评: CommentFilter.bad,
}

/** The filter that a tag stands for; any other tag shows all. */
export function filterOf(tag: string) {
  return byName[tag] ?? CommentFilter.all
}

/** How many comments there are in all, wherever the reply tells it. */
export function toldTotal({ comments, comment_count }: GoodsComments) {
  const all = comment_count?.find(({ name }) => filterOf(name) === CommentFilter.all)
  return comments?.count ?? all?.count
}

/** The same, or at least how many have come. */
export const commentTotal = (reply: GoodsComments) => toldTotal(reply) ?? reply.comments?.list?.length ?? 0
