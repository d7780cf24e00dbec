import { ref, watchEffect } from 'vue'
import { startLoading } from '@/platform/loading'
import { onPageHide, onPageShow } from '@/platform/pages'

/** Shows the loading indicator while there are words for it, over no other page. */
export function useLoadingWords(words: () => string) {
  const isSeen = ref(true)
  onPageShow(() => (isSeen.value = true))
  onPageHide(() => (isSeen.value = false))
  watchEffect((ended) => {
    if (isSeen.value && words()) ended(startLoading(words()))
  })
}
