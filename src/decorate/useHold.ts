import { onScopeDispose } from 'vue'

const holdMs = 500

/** Handlers for a long press on one of several things: `v-bind="hold(entry)"`. The press that ends it is no tap. */
export function useHold<Item>(work: (item: Item) => void) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isHeld = false
  const cancel = () => clearTimeout(timer)
  onScopeDispose(cancel)
  return (item: Item) => ({
    onTouchstartPassive: () => {
      cancel()
      isHeld = false
      timer = setTimeout(() => {
        isHeld = true
        work(item)
      }, holdMs)
    },
    onTouchmovePassive: cancel,
    onTouchend: (event: TouchEvent) => {
      cancel()
      if (isHeld) event.preventDefault()
    },
    onTouchcancel: cancel,
  })
}
