import type { LocationInfo } from '@/store/records'
import { useRootStore } from '@/store/root'
import { wayTo } from './distance'

/** A phone that lies still is found up to so many metres beside itself. */
const inaccuracy = 50

function isSamePlace(one: LocationInfo, other: LocationInfo) {
  const { x, y } = wayTo(one, other)
  return one.city === other.city && Math.hypot(x, y) < inaccuracy
}

/**
 * Makes where the phone was found the app's location, unless the person has chosen a place. Lists of what is near begin
 * anew with each new one: for a phone that hasn't moved there is none.
 */
export function keepFoundPlace(place: LocationInfo) {
  const { location, ischooseLocation, setLocationInfo } = useRootStore()
  if (location && (ischooseLocation || isSamePlace(location, place))) return
  setLocationInfo(place)
}
