import { useRootStore } from '@/store/root'
import type { ClinicStore } from './api'

/** A clinic for `PlaceCard`. */
export function clinicPlace(store: Omit<ClinicStore, 'id'>) {
  return {
    name: store.store_name || '-',
    logo: store.logo_img,
    hours: [store.business_time_start, store.business_time_end],
    distance: `距您${store.distance || 0}KM`,
    address: store.address || '-',
    latitude: store.latitude,
    longitude: store.longitude,
    phones: [store.shop_mobile],
  } as const
}

/** Where the app knows the person to be, from which the clinics' distances are counted. */
export function whereNow() {
  const { longitude = 0, latitude = 0 } = useRootStore().location ?? {}
  return { longitude, latitude }
}
