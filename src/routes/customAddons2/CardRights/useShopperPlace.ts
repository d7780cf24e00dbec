import { onMounted, ref } from 'vue'
import { usePage } from '@/platform/pages'
import { pickPlace, type PickOptions } from '@/utils/place/location'

/** Asks on the map where the shopper is, soon after the page has opened; `changed` loads anew what depends on that. */
export function useShopperPlace(changed: () => unknown) {
  const page = usePage()
  /** What the map calls the picked place. */
  const address = ref('')

  async function choose(options?: PickOptions) {
    const place = await pickPlace(options)
    if (!place) return
    address.value = place.poiName
    changed()
  }
  onMounted(() => page.later(500, () => choose({ silent: true })))
  return { address, choose }
}
