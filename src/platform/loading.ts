import { computed, shallowReactive, toValue, type MaybeRefOrGetter } from 'vue'

interface Waiting {
  text: MaybeRefOrGetter<string>
  /** Covers the page, which takes no taps meanwhile. */
  locks?: boolean
  /** Lets the person end what takes long. */
  cancel?: () => void
}

const running = shallowReactive<Waiting[]>([])

/** What the loading indicator says; nothing while nobody needs it. It is drawn once, by the root component. */
export const loadingText = computed(() => toValue(running.at(-1)?.text))
export const cancelLoading = computed(() => running.at(-1)?.cancel)
/** Whether it covers the page, which takes no taps meanwhile. */
export const isPageLocked = computed(() => running.some(({ locks }) => locks))

/** Shows the loading indicator until the returned function is called; it stays while any caller still needs it. */
export function startLoading(text: Waiting['text'] = '加载中…', options: Omit<Waiting, 'text'> = {}) {
  const caller = { text, ...options }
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
