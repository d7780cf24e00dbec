import { toast } from '@/platform/toast'
import { placeApi } from '@/utils/api/places'
import { LocationUtil } from '@/utils/place/location'

export interface Here {
  name: string
  latitude: number
  longitude: number
}

/** Where the phone is, by the name of the place nearest to it. */
export async function findHere(): Promise<Here | undefined> {
  const { latitude, longitude } = await LocationUtil.getLocation()
  if (!latitude || !longitude) return void toast('定位失败，请检查网络或重试')
  const { title: name } = await placeApi.nearest({ longitude, latitude }, { showLoading: true })
  return { name, latitude, longitude }
}
