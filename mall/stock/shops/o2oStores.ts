import type { BuildStore } from '@/editions/storeOrders/api'
import type { Mall } from '../../engine'
import { nearestFirst, type From } from '../../engine/distance'
import { stores, type Store } from './stores'

/** What a store offers: both, pickup, delivery, or neither. */
const services = [
  [1, 1],
  [1, 0],
  [0, 1],
  [0, 0],
] as const

/** One of the mall's physical stores as an O2O store, so many metres away. */
export function o2oRecord({ id, name, address, latitude, longitude }: Store, metres: number): BuildStore {
  const [self_mention, merchant_distribution] = services[(id - 1) % services.length] ?? services[0]
  return {
    id,
    store_name: name,
    logo_img: `/static/store/${id}.svg`,
    address,
    latitude,
    longitude,
    distance: Number((metres / 1000).toFixed(2)),
    self_mention,
    merchant_distribution,
  }
}

/** The nearest first. */
export function o2oStoresNear(mall: Mall, query: From) {
  return nearestFirst(mall.of(stores), query).map(({ one, metres }) => o2oRecord(one, metres))
}
