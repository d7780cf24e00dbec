import type { Position } from '@/platform/position'
import type { PelindorShop } from '@/utils/api/localShops'

/** Where a shop is, when it says so under either name. */
export function positionOf(shop: PelindorShop): Position | undefined {
  const latitude = Number(shop.latitude || shop.lat)
  const longitude = Number(shop.longitude || shop.lng)
  return latitude && longitude ? { latitude, longitude } : undefined
}
