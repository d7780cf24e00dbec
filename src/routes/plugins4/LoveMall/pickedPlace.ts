import { storedRecord } from '@/platform/storage'
import { pickOnMap } from '@/utils/place/location'

/** Where a member looks for a centre: apart from the app's own location, and kept until they pick another. */
interface PickedPlace {
  lat: number
  lng: number
  /** The name of the picked place. */
  curAddress: string
  province: string
  city: string
}

export const pickedPlace = storedRecord<Partial<PickedPlace>>('LocationInfo', () => ({}))

/** Answers whether one was picked. */
export async function pickCentrePlace(silent: boolean) {
  const picked = await pickOnMap({ silent })
  if (!picked) return false
  const { latitude: lat, longitude: lng, poiName: curAddress, province, city } = picked
  pickedPlace.set({ lat, lng, curAddress, province, city })
  return true
}
