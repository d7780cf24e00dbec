import { toast } from '@/platform/toast'
import { turnRound } from '@/utils/server/sendOnce'
import { useSubmit } from '@/utils/session/useSubmit'
import { mayUse } from '../access'
import { PostKind, type PostRecord } from '../community'
import { postKinds } from './kinds'

/** The member likes a post, or no longer does. A row that tells so already was read since: it counts them. */
const likedOrNot =
  (isLiked: boolean) =>
  ({ is_like, like_num = 0 }: PostRecord) =>
    Boolean(is_like) === isLiked ? {} : { is_like: isLiked, like_num: like_num + (isLiked ? 1 : -1) }

const setLikeOf = ({ like, detail }: (typeof postKinds)[PostKind]) =>
  turnRound(
    (id) => like({ id }),
    async (id) => Boolean((await detail({ id })).is_like),
  )
const setLikes = {
  [PostKind.square]: setLikeOf(postKinds[PostKind.square]),
  [PostKind.wall]: setLikeOf(postKinds[PostKind.wall]),
}

/** Likes a post, or no longer does, if the member's level allows it; whatever shows the post tells so. */
export function useLike(type: PostKind) {
  const { access, shared } = postKinds[type]
  return useSubmit(async ({ id, is_like }: PostRecord) => {
    if (!(await mayUse(access.like))) return
    await setLikes[type](id, !is_like)
    toast('操作成功')
    shared.change(id, likedOrNot(!is_like))
  }).submit
}
