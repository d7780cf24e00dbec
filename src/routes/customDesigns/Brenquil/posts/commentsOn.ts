import type { CommentCalls, PostComment as ShownComment } from '@/modules/posts/comments'
import type { PostComment, PostKind, PostRecord } from '../community'
import { postKinds } from './kinds'

/** What people say about a post, for `CommentThread`, and who they are. */
export function commentsOn(type: PostKind, id: number) {
  const { comments, comment, removeComment } = postKinds[type]
  const authors = new Map<number, PostRecord['user']>()

  function read({ user, parentComment, replies, content = '', ...said }: PostComment, isReply: boolean) {
    authors.set(said.id, user)
    const shown: ShownComment = {
      ...said,
      content,
      nickname: user?.nickname,
      avatar_url: user?.avatar_url,
      is_can_delete: Number(said.is_can_delete ?? 0),
      replies: replies?.map((reply) => read(reply, true)),
      ...(isReply && { reply_to: parentComment?.user?.nickname ?? '' }),
    }
    return shown
  }

  const calls: CommentCalls = {
    async list(page) {
      const data = await comments({ ...page, id })
      return { ...data, list: data?.list?.map((said) => read(said, false)) }
    },
    add: (content, answered) => comment({ id, content, comment_id: answered?.id }),
    remove: (said) => removeComment({ id: said.id }),
  }
  return { calls, authorOf: (said: ShownComment) => authors.get(said.id) }
}
