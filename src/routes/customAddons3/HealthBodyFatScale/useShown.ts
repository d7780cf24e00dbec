import { watch } from 'vue'
import { onPageShow } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useLoad } from '@/utils/server/useLoad'

/** A part of a page that stands without it: asked for on each showing; a failure is told and leaves what was there. */
export function useShown<Data>(call: () => Promise<Data>) {
  const part = useLoad(call, { immediate: false })
  onPageShow(part.load)
  // Later failures tell themselves.
  watch(
    () => part.failure,
    (text) => part.data === undefined && toast(text),
  )
  return part
}
