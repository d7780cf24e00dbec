import type { CommentApi, PostApi } from '@/modules/posts/postCalls'
import type { PostKind } from '@/modules/posts/records'
import { answer } from '../../engine'
import { postComments } from './postComments'
import { posts, subjectOf, toggleLike } from './posts'

export function answerCommentCalls(api: CommentApi, kind: PostKind) {
  answer(api.comments, ({ id, ...page }, visit) =>
    visit.of(postComments).page(subjectOf(visit.of(posts).find(kind, id)), page, visit),
  )
  answer(api.addComment, ({ id, content, answered }, visit) => {
    visit.of(postComments).add(subjectOf(visit.of(posts).find(kind, id)), content, visit, { answered })
    return null
  })
  answer(api.removeComment, ({ id, comment_id }, visit) => {
    visit.of(postComments).remove(subjectOf({ kind, id }), comment_id, visit)
    return null
  })
  answer(api.likeComment, ({ id, comment_id }, visit) => {
    visit.of(postComments).toggleLike(subjectOf({ kind, id }), comment_id, visit)
    return null
  })
}

export function answerPostCalls(api: PostApi, kind: PostKind) {
  answerCommentCalls(api, kind)
  answer(api.like, ({ id }, visit) => {
    toggleLike(visit.of(posts).find(kind, id), visit.user.user_id)
    return null
  })
  answer(api.share, ({ id }, visit) => {
    visit.of(posts).find(kind, id).shares += 1
    return null
  })
}
