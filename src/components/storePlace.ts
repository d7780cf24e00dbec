import { awayFromHere } from '@/utils/place/formatDistance'
import type { Amount } from '@/utils/values/money'

/** A store for `PlaceCard`, as many servers tell of theirs: with its distance in kilometres. */
export const storePlace = (store: {
  store_name?: string
  logo_img?: string
  business_time_start?: string
  business_time_end?: string
  distance?: Amount
  address?: string
  latitude?: Amount
  longitude?: Amount
  shop_mobile?: Amount
}) => ({
  name: store.store_name || '-',
  logo: store.logo_img,
  hours: [store.business_time_start, store.business_time_end] as const,
  distance: awayFromHere(store.distance, 'KM'),
  address: store.address || '-',
  latitude: store.latitude,
  longitude: store.longitude,
  phones: [store.shop_mobile],
})
