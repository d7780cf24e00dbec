import { addonApi } from '@/utils/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/contract'
import type { PickupPoint } from '@/utils/pickupPoint'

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
