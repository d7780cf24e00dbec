import { watch } from 'vue'
import { useLoad } from '@/utils/server/useLoad'

/**
 * What a block asks the server for: anew when the mall has changed the block. A failure is told, as the block has
 * nothing to show it in, unless others of the page do without.
 */
export function useBlockLoad<Data>(block: () => object, call: () => Promise<Data>, { isTold = true } = {}) {
  const loaded = useLoad(call, { immediate: false, isPart: isTold })
  watch(block, () => void loaded.load(), { immediate: true })
  return loaded
}
