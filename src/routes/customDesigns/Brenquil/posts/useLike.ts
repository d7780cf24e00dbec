import { toast } from '@/platform/toast'
import { NoReply } from '@/utils/server/transport'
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
  const { access, detail, like, shared } = postKinds[type]
  return useSubmit(async ({ id }: PostRecord) => {
    if (!(await mayUse(access.like))) return
    try {
      await like({ id })
    } catch (failure) {
      // It may have arrived, and another one would take it back: the mall says how the post stands.
      if (failure instanceof NoReply) shared.change(id, await detail({ id }))
      throw failure
    }
    toast('操作成功')
    shared.change(id, likeToggled)
  }).submit
}
