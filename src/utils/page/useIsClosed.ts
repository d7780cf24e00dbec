import { onScopeDispose } from 'vue'

/** Whether the page that asks is gone by now: what still comes for it is no news to who reads the next one. */
export function useIsClosed() {
  let isClosed = false
  onScopeDispose(() => (isClosed = true))
  return () => isClosed
}
