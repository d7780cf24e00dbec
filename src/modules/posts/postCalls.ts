import type { PageQuery } from '@/utils/api/records/page'
import { get, post, type Endpoints } from '@/utils/server/contract'
import type { CommentCalls, CommentPage } from './comments'

/** What people say about the posts of an add-on: `coreApi('short-video/v1/default', { ...commentCalls, list: … })`. */
export const commentCalls = {
  comments: get<PageQuery & { id: number }, CommentPage>('comments'),
  /** `answered`: the comment that this one is a reply to. */
  addComment: post<{ id: number; content: string; answered?: number }, null>('add-comment'),
  removeComment: post<{ id: number; comment_id: number }, null>('remove-comment'),
  likeComment: post<{ id: number; comment_id: number }, null>('like-comment'),
}
export type CommentApi = Endpoints<typeof commentCalls>

export const postCalls = {
  /** Each call likes, or no longer does. */
  like: post<{ id: number }, null>('like'),
  share: post<{ id: number }, null>('share'),
  ...commentCalls,
}
export type PostApi = Endpoints<typeof postCalls>

/** What pages do with the posts of an add-on, by whatever names its calls go. */
export interface PostActions extends CommentApi {
  /** A `turnRound`. */
  setLike(id: number, isLiked: boolean): Promise<unknown>
  share(post: { id: number }): Promise<unknown>
}

/** For `CommentThread`. */
export const commentsOn = (api: CommentApi, id: number): CommentCalls => ({
  list: (page) => api.comments({ ...page, id }),
  add: (content, answered) => api.addComment({ id, content, answered: answered?.id }),
  remove: (comment) => api.removeComment({ id, comment_id: comment.id }),
  like: (comment) => api.likeComment({ id, comment_id: comment.id }),
})
