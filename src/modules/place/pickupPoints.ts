import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'
import type { PickupPoint } from '@/utils/mall/pickupPoint'

interface PickupQuery extends PageQuery {
  longitude?: number
  latitude?: number
  keyword?: string
}

export const pickupApi = addonApi('community/v1', {
  nearby: get<PickupQuery, PageList<PickupPoint>>('default/near-list', {
    numbers: ['id', 'distance', 'longitude', 'latitude'],
  }),
})
