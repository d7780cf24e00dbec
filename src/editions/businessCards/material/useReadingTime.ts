import { onScopeDispose } from 'vue'
import { onPageHide, onPageShow, onReturn } from '@/platform/pages'

/** Tells how long the page was looked at, each time it is left: for another page, another app, or for good. */
export function useReadingTime(tell: (seconds: number) => Promise<unknown> | undefined) {
  let since: number | undefined
  const begin = () => void (since = Date.now())
  function end() {
    const seconds = since ? Math.round((Date.now() - since) / 1000) : 0
    since = undefined
    // Nobody waits for it, and a lost one is no harm.
    if (seconds > 0) tell(seconds)?.catch((failure: unknown) => console.info('reading not counted', failure))
  }
  onPageShow(begin)
  onReturn(begin)
  onPageHide(end)

  const follow = () => document.hidden && end()
  document.addEventListener('visibilitychange', follow)
  onScopeDispose(() => document.removeEventListener('visibilitychange', follow))
}
