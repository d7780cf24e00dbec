import { ref, shallowRef, watch } from 'vue'
import { useRootStore } from '@/store/root'
import { localShopApi } from '@/utils/api/localShops'
import type { PlaceQuery } from '@/utils/api/records/store'
import { useAppEvent } from '@/utils/page/eventHub'
import { nearPlace } from '@/utils/place/nearPlace'
import { reportFailure } from '@/utils/server/failure'

/** Around which place local shops are looked for: where the shopper is, until they choose a city. */
export function useLocalPlace(moved: () => void) {
  const root = useRootStore()
  /** In words. */
  const name = ref(root.location?.address ?? '')
  const point = shallowRef<PlaceQuery>(nearPlace())
  let isChosen = false

  function goTo(place: PlaceQuery) {
    point.value = place
    moved()
  }
  watch(
    () => root.location,
    (place) => {
      if (isChosen || !place) return
      name.value = place.address
      goTo(nearPlace())
    },
  )
  useAppEvent('citySelected', async (city) => {
    const before = { name: name.value, isChosen }
    name.value = city
    isChosen = true
    try {
      const { lat: latitude, lng: longitude } = await localShopApi.cityPoint({ city_name: city })
      if (name.value === city) goTo({ latitude, longitude })
    } catch (failure) {
      reportFailure(failure)
      // The shops that show are still those of the place before.
      if (name.value === city) ({ name: name.value, isChosen } = before)
    }
  })
  return { name, point }
}
