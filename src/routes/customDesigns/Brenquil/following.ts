/*
 * Wraps following and unfollowing a member in submit handlers for a page. Both show a toast and
 * then call `changed`, which is skipped when the call is refused or the member declines the
 * question.
 */
import { askModal } from '@/platform/modal'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { accepted, logInFirst, refusalText } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { brenquilApi } from './api'

/** Follows members at once, and asks before they are followed no longer; `changed` hears of both. */
export function useFollowing(changed: () => unknown) {
  const page = usePage()
  const { submit: follow } = useSubmit(async (user_id: number) => {
    const reply = await brenquilApi.userLike.reply({ user_id })
    // A refusal is shown in a dialog and ends here. `logInFirst`, or a page being left, goes on to
    // `accepted` without one.
    if (![0, logInFirst].includes(reply.code) && !page.isLeaving())
      return askModal({ title: '温馨提示', content: reply.msg || refusalText })
    await accepted(reply)
    toast('关注成功')
    return changed()
  })
  const { submit: unfollow } = useSubmit(async (user_id: number) => {
    if (!(await askModal({ title: '提醒', content: '是否确认取消关注？' }))) return
    await brenquilApi.userUnLike({ user_id })
    toast('取消关注')
    changed()
  })
  return { follow, unfollow }
}
