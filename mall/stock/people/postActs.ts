import type { PostCalls } from '@/modules/posts/postCalls'
import type { PostKind } from '@/modules/posts/records'
import { answer } from '../../engine'
import { postComments } from './postComments'
import { posts, subjectOf, toggleLike } from './posts'

/** What people do with posts of a kind, whichever add-on they belong to. */
export function answerPostCalls(calls: PostCalls, kind: PostKind) {
  answer(calls.like, ({ id }, visit) => {
    toggleLike(visit.of(posts).find(kind, id), visit.user.user_id)
    return null
  })
  answer(calls.share, ({ id }, visit) => {
    visit.of(posts).find(kind, id).shares += 1
    return null
  })
  answer(calls.comments, ({ id, ...page }, visit) =>
    visit.of(postComments).page(subjectOf(visit.of(posts).find(kind, id)), page, visit),
  )
  answer(calls.addComment, ({ id, content, comment_id }, visit) => {
    visit.of(postComments).add(subjectOf({ kind, id }), content, visit, { answered: comment_id })
    return null
  })
  answer(calls.removeComment, ({ id, comment_id }, visit) => {
    visit.of(postComments).remove(subjectOf({ kind, id }), comment_id, visit)
    return null
  })
  answer(calls.likeComment, ({ id, comment_id }, visit) => {
    visit.of(postComments).toggleLike(subjectOf({ kind, id }), comment_id, visit)
    return null
  })
}
