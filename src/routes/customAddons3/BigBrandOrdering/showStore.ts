import { showPlace } from '@/platform/map'
import type { ChainStore } from './api'

/** Leads to a store of a chain. */
export function showStore({
  name = '',
  address = '',
  lat,
  lng,
}: Pick<ChainStore, 'name' | 'address' | 'lat' | 'lng'>) {
  return showPlace({ name, address, latitude: Number(lat), longitude: Number(lng) })
}
