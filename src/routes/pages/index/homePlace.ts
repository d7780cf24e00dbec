import { keepFoundPlace } from '@/utils/place/foundPlace'
import { nearestPlace } from '@/utils/place/nearestPlace'

/** Takes the place nearest to the phone as the app's location, for a home page that shows what is near. */
export async function findNearestPlace() {
  try {
    keepFoundPlace(await nearestPlace())
  } catch (error) {
    console.info('获取位置失败:', error)
  }
}
