import type { ScoreShop } from '@/editions/scoreGame/shopApi'
import { useRootStore } from '@/store/root'
import { awayText } from '@/utils/place/formatDistance'

/** A shop as `PlaceCard` shows it. */
export const shopPlace = (shop: ScoreShop, logo = shop.pic_url) => ({
  name: shop.shop_name,
  logo,
  isOpen: Boolean(shop.shop_status),
  hours: [shop.business_time_start, shop.business_time_end] as const,
  // Servers count from a place of their own for whoever hasn't named theirs.
  distance: useRootStore().location ? awayText(shop.distance) : undefined,
  address: shop.address,
  latitude: shop.latitude,
  longitude: shop.longitude,
})
