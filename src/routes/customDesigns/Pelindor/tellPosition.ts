import { useRootStore } from '@/store/root'
import { nearestPlace } from '@/utils/place/nearestPlace'
import { reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { positionApi } from './homeApi'

/** Where the phone is, kept for all that comes later. */
async function locate() {
  const place = await nearestPlace()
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
