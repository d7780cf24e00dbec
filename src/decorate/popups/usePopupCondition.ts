import { onMounted, ref } from 'vue'
import { isLogin } from '@/utils/session'

/**
 * Opens a popup when `ask` finds something to show to the person who is logged in; else its turn is over at once. A
 * failure concerns nobody who didn't ask, so only the log has it.
 */
export function usePopupCondition<Found>(ask: () => Promise<Found | undefined>, skip: () => void) {
  const found = ref<Found>()
  const isOpen = ref(false)
  onMounted(async () => {
    try {
      if (isLogin() !== 'no-login') found.value = await ask()
    } catch (error) {
      console.info('popup left out', error)
    }
    if (found.value === undefined) skip()
    else isOpen.value = true
  })
  return { found, isOpen }
}
