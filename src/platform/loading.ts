import { computed, shallowReactive } from 'vue'

const running = shallowReactive<{ text: string }[]>([])

/** What the loading indicator says; nothing while nobody needs it. It is drawn once, by the root component. */
export const loadingText = computed(() => running.at(-1)?.text)

/** Shows the loading indicator until the returned function is called; it stays while any caller still needs it. */
export function startLoading(text = '加载中…') {
  const caller = { text }
  running.push(caller)
  return () => {
    const index = running.indexOf(caller)
    if (index >= 0) running.splice(index, 1)
  }
}
