import { useQuery } from '@/platform/pages'
import { cityIdEntry } from '../storage'

/** From which store, and for where, as the page was opened with it: empty texts for what isn't known. */
export function useBrandPlace() {
  const query = useQuery({
    brand: '',
    storeCode: '',
    cityId: '',
    address_id: '',
    shopping_type: '1',
    latitude: '',
    longitude: '',
  })
  return {
    ...query,
    cityId: query.cityId || cityIdEntry.get(),
    // Half a position is none.
    ...(!(query.latitude && query.longitude) && { latitude: '', longitude: '' }),
  }
}

export type BrandPlace = ReturnType<typeof useBrandPlace>
