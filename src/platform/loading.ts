import { computed, shallowReactive } from 'vue'

const running = shallowReactive<{ text: string; locks: boolean }[]>([])

/** What the loading indicator says; nothing while nobody needs it. It is drawn once, by the root component. */
export const loadingText = computed(() => running.at(-1)?.text)
/** Whether it covers the page, which takes no taps meanwhile. */
export const isPageLocked = computed(() => running.some(({ locks }) => locks))

/** Shows the loading indicator until the returned function is called; it stays while any caller still needs it. */
export function startLoading(text = '加载中…', { locks = false } = {}) {
  const caller = { text, locks }
  running.push(caller)
  return () => {
    const index = running.indexOf(caller)
    if (index >= 0) running.splice(index, 1)
  }
}

/** Takes every indicator away, for an app that has ended: nobody waits for its calls any more. */
export function endLoading() {
  running.splice(0)
}
