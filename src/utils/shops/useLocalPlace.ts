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
  /** Whose shops show, while those of a city that was chosen are on their way. */
  let shown = { name: name.value, isChosen }

  function goTo(place: PlaceQuery) {
    point.value = place
    shown = { name: name.value, isChosen }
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
    name.value = city
    isChosen = true
    try {
      const { lat: latitude, lng: longitude } = await localShopApi.cityPoint({ city_name: city })
      if (name.value === city) goTo({ latitude, longitude })
    } catch (failure) {
      reportFailure(failure)
      if (name.value === city) ({ name: name.value, isChosen } = shown)
    }
  })
  return { name, point }
}
