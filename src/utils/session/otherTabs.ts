import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'

const tokenEntry = storedText('token')

/** Only another token counts: whatever else tabs store would make them reload each other for ever. */
function checkPerson() {
  if (tokenEntry.get() !== useRootStore().token) location.reload()
}

/**
 * When another tab has logged somebody in or out, whoever was here before neither goes on in their name nor ends the
 * new session.
 */
export function followOtherTabs() {
  window.addEventListener('storage', checkPerson)
  // A tab that slept may have missed it.
  document.addEventListener('visibilitychange', checkPerson)
}
