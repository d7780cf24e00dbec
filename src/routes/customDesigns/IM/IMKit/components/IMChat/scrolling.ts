import { computed, nextTick, ref, watch, type ShallowRef } from 'vue'
import type { Message } from '@/modules/chat/records'

/** Further from the end than this the person reads what was written before. */
const nearPx = 120

/**
 * Keeps the place of who reads earlier messages when new ones come, and counts those. The list is reversed: its end is
 * 0, what lies above is negative, and it stays at its end by itself.
 */
export function useScrolling(
  view: ShallowRef<HTMLElement | undefined>,
  messages: ShallowRef<Message[]>,
  reachTop: () => void,
) {
  const isAway = ref(false)
  const unseen = ref(0)

  function follow() {
    const element = view.value
    if (!element) return
    isAway.value = element.scrollTop < -nearPx
    if (!isAway.value) unseen.value = 0
    if (element.scrollHeight - element.clientHeight + element.scrollTop < nearPx) reachTop()
  }

  watch(
    () => messages.value.at(-1),
    async (last, before) => {
      const element = view.value
      if (!element || !last || !before || last.ID === before.ID) return
      if (last.flow === 'out') return element.scrollTo({ top: 0 })
      if (!isAway.value) return
      unseen.value += 1
      const height = element.scrollHeight
      await nextTick()
      element.scrollTop -= element.scrollHeight - height
    },
  )

  return {
    follow,
    isScrollButtonVisible: isAway,
    scrollButtonContent: computed(() => (unseen.value ? `${unseen.value}条新消息` : '回到最新位置')),
  }
}
