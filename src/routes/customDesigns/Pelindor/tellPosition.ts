import { useRootStore } from '@/store/root'
import { placeApi } from '@/utils/api/places'
import { LocationUtil } from '@/utils/place/location'
import { reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { positionApi } from './homeApi'

/** Where the phone is, kept for all that comes later. */
async function locate() {
  const { longitude, latitude } = await LocationUtil.getLocation()
  const { title, location, ad_info } = await placeApi.nearest({ longitude, latitude }, { showLoading: true })
  const place = { latitude: location.lat, longitude: location.lng, address: title, ...ad_info }
  useRootStore().setLocationInfo(place)
  return place
}

/** Tells the mall where its member is; who was never located is located first. */
export async function tellPosition() {
  const root = useRootStore()
  try {
    const { longitude, latitude } = root.location ?? (await locate())
    if (getToken()) await positionApi.report({ longitude, latitude })
  } catch (failure) {
    if (root.location) reportFailure(failure)
    else console.info('the phone was not located', failure)
  }
}
