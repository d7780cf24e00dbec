import type { Amount } from '@/utils/values/money'

/** Where the servers of different stores write where they are. */
export interface StoreOrder {
  latitude?: Amount
  longitude?: Amount
  /** A neighbour who keeps the parcels. */
  pickup_info?: { head_info?: { lat?: Amount; lng?: Amount } }
  dravik_store?: { latitude?: Amount; longitude?: Amount }
}

/** Where an order is fetched; nothing when its store doesn't say. */
export function storePoint({ dravik_store, latitude, longitude, pickup_info }: StoreOrder) {
  const { lat, lng } = pickup_info?.head_info ?? {}
  const points = [
    [dravik_store?.latitude, dravik_store?.longitude],
    [latitude, longitude],
    [lat, lng],
  ].map(([north, east]) => ({ latitude: Number(north), longitude: Number(east) }))
  return points.find((point) => point.latitude && point.longitude)
}
