import { useRootStore } from '@/store/root'
import { placeApi } from '@/utils/api/places'
import { LocationUtil } from '@/utils/place/location'

/** Takes the place nearest to the phone as the app's location, for a home page that shows what is near. */
export async function findNearestPlace() {
  try {
    const { longitude, latitude } = await LocationUtil.getLocation()
    const { title, location, ad_info } = await placeApi.nearest(
      { longitude, latitude },
      { showLoading: true },
    )
    const root = useRootStore()
    // Who has chosen a place meanwhile stays there.
    if (root.ischooseLocation) return
    root.setLocationInfo({
      latitude: location.lat,
      longitude: location.lng,
      address: title,
      ...ad_info,
    })
  } catch (error) {
    console.info('获取位置失败:', error)
  }
}
