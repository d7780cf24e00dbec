import { CommentFilter } from '@/utils/api/records/goods'

const byName: Record<string, CommentFilter> = {
  好评: CommentFilter.good,
  中评: CommentFilter.middling,
  差评: CommentFilter.bad,
}

/** The filter that a tag stands for; any other tag shows all. */
export function filterOf(tag: string) {
  return byName[tag] ?? CommentFilter.all
}
