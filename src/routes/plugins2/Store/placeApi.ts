import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const storePlaceApi = addonApi('store/v1/store', {
  /** The store that belongs to a place; none has an empty id. */
  associated: get<{ longitude?: number; latitude?: number }, { store_id: number | string }>(
    'get-associated-store',
  ),
})
