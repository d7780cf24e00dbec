import type { PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import type { Endpoints } from '@/utils/server/contract'
import { commentNumbers } from './comments'
import type { CommentCalls, CommentPage } from './comments'

/** What people do with the posts of an add-on: `coreApi('short-video/v1/default', { ...postCalls, list: … })`. */
export const postCalls = {
  /** Each call likes or no longer does. */
  like: post<{ id: number }, null>('like'),
  share: post<{ id: number }, null>('share'),
  comments: get<PageQuery & { id: number }, CommentPage>('comments', { numbers: commentNumbers }),
  /** `comment_id`: the comment that is answered. */
  addComment: post<{ id: number; content: string; comment_id?: number }, null>('add-comment'),
  removeComment: post<{ id: number; comment_id: number }, null>('remove-comment'),
  likeComment: post<{ id: number; comment_id: number }, null>('like-comment'),
}
export type PostCalls = Endpoints<typeof postCalls>

/** For `CommentThread`. */
export const commentsOn = (calls: PostCalls, id: number): CommentCalls => ({
  list: (page) => calls.comments({ ...page, id }),
  add: (content, answered) => calls.addComment({ id, content, comment_id: answered?.id }),
  remove: (comment) => calls.removeComment({ id, comment_id: comment.id }),
  like: (comment) => calls.likeComment({ id, comment_id: comment.id }),
})
