import { onMounted } from 'vue'
import { showNotice } from '@/modules/notice/showNotice'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { isLoginMissing, Refusal } from '@/utils/server/failure'
import { sendOnce } from '@/utils/server/sendOnce'
import { showRefusal } from '../access'
import type { PostDraft, PostKind, PostRecord } from '../community'
import { postKinds } from './kinds'

/** Shows the mall's rules for a kind of post, and answers how one is published: false when the mall refuses it. */
export function usePublishing(type: PostKind) {
  const { newest, publish } = postKinds[type]
  const page = usePage()
  const root = useRootStore()
  const ownId = () => root.userInfo?.user_id ?? 0
  /** Unknown until the newest posts have been read. */
  let earlier: Set<number> | undefined

  onMounted(async () => {
    try {
      const { list, rules } = await newest(ownId())
      earlier = new Set(list.map(({ id }) => id))
      const { title = '', rule: html } = rules
      const showing = Number(rules.type ?? 0)
      if (!html || ![0, 1].includes(showing) || page.isLeaving()) return
      const onceADay = showing ? undefined : `brenquil_posting_rules_${type}`
      await showNotice({ title, html, closeable: true, onceADay })
    } catch (failure) {
      // One can publish without having read them.
      console.info('no rules for posts', failure)
    }
  })

  async function hasArrived({ content }: PostDraft) {
    const { list } = await newest(ownId())
    const isNew = ({ id }: PostRecord) => earlier !== undefined && !earlier.has(id)
    return list.some((post) => post.user_id === ownId() && post.content === content && isNew(post))
  }

  const send = sendOnce((draft: PostDraft) => publish(draft), hasArrived)

  return async (draft: PostDraft) => {
    try {
      await send(draft)
      toast('发布成功')
      return true
    } catch (failure) {
      if (!(failure instanceof Refusal) || isLoginMissing(failure)) throw failure
      await showRefusal(failure.message, 'missing')
      return false
    }
  }
}
