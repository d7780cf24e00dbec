import { watch } from 'vue'
import { onPageShow, onPullDown } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useLoad } from '@/utils/server/useLoad'

/** A part of a page that stands without it: asked for on each showing and when the page is pulled down; a failure is told and leaves what was there. */
export function useShown<Data>(call: () => Promise<Data>) {
  const part = useLoad(call, { immediate: false })
  onPageShow(part.load)
  onPullDown(part.load)
  // Later failures tell themselves.
  watch(
    () => part.failure,
    (text) => part.data === undefined && toast(text),
  )
  return part
}
