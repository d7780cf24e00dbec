import { ref } from 'vue'
import { onReturn } from '@/platform/pages'
import { premissionCheck } from '@/platform/permission'
import { useStoreStewardStore } from '@/store/storeSteward'
import { useRootStore } from '@/store/root'
import { useAppEvent } from '@/utils/page/eventHub'
import { keepPhonePlace } from '@/utils/place/location'
import { nearPlace } from '@/utils/place/nearPlace'
import { useLoad } from '@/utils/server/useLoad'
import { showStoreAt } from '@/utils/shops/storeSteward'

/** Finds the store nearest to the phone, or to the place that was picked, and goes on following the phone until one is. */
export function useStewardHome() {
  const root = useRootStore()
  const steward = useStoreStewardStore()
  const isRefused = ref(false)

  async function mayLocate() {
    isRefused.value = (await premissionCheck('ACCESS_FINE_LOCATION', { silent: true })) !== 1
    return !isRefused.value
  }

  const search = useLoad(async () => {
    if (!(await mayLocate())) return false
    steward.setLocationAttempted(true)
    try {
      if (!root.ischooseLocation) await keepPhonePlace()
    } catch (failure) {
      // A browser asks the person only now.
      if (await mayLocate()) throw failure
      return false
    }
    return showStoreAt(nearPlace())
  })

  onReturn(() => {
    if (isRefused.value) void search.load()
  })
  useAppEvent('loginSuccess', search.load)
  useAppEvent('storeSteward', async ({ longitude, latitude }) => {
    if (root.ischooseLocation || !longitude || !latitude) return
    try {
      await showStoreAt({ longitude, latitude })
    } catch (failure) {
      console.info('the nearest store was not asked for', failure)
    }
  })

  return { isRefused, search }
}
