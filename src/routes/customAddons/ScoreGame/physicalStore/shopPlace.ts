import type { ScoreShop } from '@/editions/scoreGame/shopApi'
import { awayFromHere } from '@/utils/place/formatDistance'

/** A shop as `PlaceCard` shows it. */
export const shopPlace = (shop: ScoreShop, logo = shop.pic_url) => ({
  name: shop.shop_name,
  logo,
  isOpen: Boolean(shop.shop_status),
  hours: [shop.business_time_start, shop.business_time_end] as const,
  distance: awayFromHere(shop.distance),
  address: shop.address,
  latitude: shop.latitude,
  longitude: shop.longitude,
})
