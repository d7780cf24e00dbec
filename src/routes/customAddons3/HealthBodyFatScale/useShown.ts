import { onPageShow, onPullDown } from '@/platform/pages'
import { useLoad } from '@/utils/server/useLoad'

/**
 * A part that its page can stand without, loaded on each showing and when the page is pulled down. A failure is told and
 * leaves what was there.
 */
export function useShown<Data>(call: () => Promise<Data>, { asksLogin = false } = {}) {
  const part = useLoad(call, { immediate: false, isPart: true, asksLogin })
  onPageShow(part.load)
  onPullDown(part.load)
  return part
}
