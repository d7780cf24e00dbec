import type { PostKind } from '@/modules/posts/records'
import { askModal } from '@/platform/modal'
import { useSubmit } from '@/utils/session/useSubmit'
import { profileApi } from '@/modules/posts/profileApi'

/** Deletes a post of one's own once that is confirmed; `listed` are the lists that it leaves. */
export function usePostRemoval(type: PostKind, listed: { remove: (id: number) => void }) {
  return useSubmit(async ({ id }: { id: number }) => {
    if (!(await askModal({ content: '确定要删除吗？' }))) return
    await profileApi.removePost({ type, id }, { showDone: true })
    listed.remove(id)
  })
}
