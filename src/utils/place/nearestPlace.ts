import type { LocationInfo } from '@/store/records'
import { placeApi } from '@/utils/api/places'
import { LocationUtil } from './location'

/** The place nearest to the phone, as the app keeps it. */
export async function nearestPlace(): Promise<LocationInfo> {
  const { longitude, latitude } = await LocationUtil.getLocation()
  const { title, location, ad_info } = await placeApi.nearest({ longitude, latitude }, { showLoading: true })
  return { latitude: location.lat, longitude: location.lng, address: title, ...ad_info }
}
