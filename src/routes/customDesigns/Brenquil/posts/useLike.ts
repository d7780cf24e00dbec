import { toast } from '@/platform/toast'
import { useSubmit } from '@/utils/server/useSubmit'
import { mayUse } from '../access'
import type { PostKind, PostRecord } from '../community'
import { postKinds } from './kinds'

/** What a post is after the member has liked it, or no longer does. */
const likeToggled = ({ is_like, like_num = 0 }: PostRecord) => ({
  is_like: !is_like,
  like_num: like_num + (is_like ? -1 : 1),
})

/** Likes a post, or no longer does, if the member's level allows it; whatever shows the post tells so. */
export function useLike(type: PostKind) {
  const { access, like, shared } = postKinds[type]
  return useSubmit(async ({ id }: PostRecord) => {
    if (!(await mayUse(access.like))) return
    await like({ id })
    toast('操作成功')
    shared.change(id, likeToggled)
  }).submit
}
