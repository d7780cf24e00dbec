import { watch } from 'vue'
import { toast } from '@/platform/toast'
import { useLoad } from '@/utils/server/useLoad'

/**
 * What a block asks the server for: anew when the mall has changed the block. A failure is told, as the block has
 * nothing to show it in, unless others of the page do without.
 */
export function useBlockLoad<Data>(block: () => object, call: () => Promise<Data>, { isTold = true } = {}) {
  const loaded = useLoad(call, { immediate: false })
  watch(block, () => void loaded.load(), { immediate: true })
  watch(
    () => loaded.failure,
    (text) => {
      if (isTold && text && loaded.data === undefined) toast(text)
    },
  )
  return loaded
}
