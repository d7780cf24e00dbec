import { useRootStore } from '@/store/root'
import type { PlaceQuery } from '@/utils/api/records/store'

/** The middle of the capital: stores' homes and the blocks of pages count from there while nobody knows better. */
export const capital = { longitude: '116.397827', latitude: '39.909740' }

/** The place that stores are near to; `unknown` until there is one. */
export function nearPlace(unknown: PlaceQuery = { longitude: '', latitude: '' }): PlaceQuery {
  const { longitude, latitude } = useRootStore().location ?? unknown
  return { longitude, latitude }
}
