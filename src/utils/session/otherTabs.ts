import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'

const tokenEntry = storedText('token')

/**
 * Loads this tab anew once another one has begun a session that isn't its own. Only tokens and the like count: whatever
 * else tabs store would make them reload each other for ever.
 */
export function reloadWhen(isAnother: () => boolean) {
  // The demo mall's server knows the back offices, too.
  if (typeof window === 'undefined') return
  const check = () => {
    if (isAnother()) location.reload()
  }
  window.addEventListener('storage', check)
  // A tab that slept may have missed it.
  document.addEventListener('visibilitychange', check)
}

/**
 * When another tab has logged somebody in or out, whoever was here before neither goes on in their name nor ends the
 * new session.
 */
export const followOtherTabs = () => reloadWhen(() => tokenEntry.get() !== useRootStore().token)
