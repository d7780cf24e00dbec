import type { CommentCalls } from '@/modules/posts/comments'
import { noteApi } from './api'

/** What people say about a note. */
export const noteComments = (id: number): CommentCalls => ({
  list: (page) => noteApi.comments({ ...page, id }),
  add: (content, answered) => noteApi.addComment({ id, content, answered: answered?.id }),
  remove: ({ id: comment_id }) => noteApi.removeComment({ id, comment_id }),
  like: ({ id: comment_id }) => noteApi.likeComment({ id, comment_id }),
})
