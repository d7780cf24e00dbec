import { watch } from 'vue'
import { useRootStore } from './root'

/** For stores that hold what belongs to a person: nobody finds the state of whoever used the phone before. */
export function whenSignedOut(reset: () => void) {
  const root = useRootStore()
  watch(
    () => root.token,
    (token) => {
      if (!token) reset()
    },
    { flush: 'sync' },
  )
}
