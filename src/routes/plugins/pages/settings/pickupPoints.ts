import { storedRecord } from '@/platform/storage'
import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

/** Where neighbours collect what they have bought together. */
export interface PickupPoint {
  id: number
  name: string
  logo: string
  address: string
  /** In metres, on foot. */
  distance: number
  longitude: number
  latitude: number
}

/** The point that the home page's goods follow. */
export const chosenPickupPoint = storedRecord<PickupPoint | null>('community', () => null)

interface PickupQuery extends PageQuery {
  longitude?: number
  latitude?: number
  keyword?: string
}

export const pickupApi = addonApi('community/v1', {
  numbers: ['distance'],
  nearby: get<PickupQuery, PageList<PickupPoint>>('default/near-list'),
})
