import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface PickupStore {
  id: number
  store_name: string
  address: string
  latitude: number
  longitude: number
}

export const writeOffApi = coreApi('v1/order/write-off', {
  /** The code that a clerk scans, and where. `order_detail_id` names a single line. */
  code: get<{ order_id: number; order_detail_id?: number }, { code: string; store_list: PickupStore[] }>(
    'code',
  ),
})
