import { useRootStore } from '@/store/root'
import { nearestPlace } from '@/utils/place/nearestPlace'

/** Takes the place nearest to the phone as the app's location, for a home page that shows what is near. */
export async function findNearestPlace() {
  try {
    const place = await nearestPlace()
    const root = useRootStore()
    // Who has chosen a place meanwhile stays there.
    if (!root.ischooseLocation) root.setLocationInfo(place)
  } catch (error) {
    console.info('获取位置失败:', error)
  }
}
