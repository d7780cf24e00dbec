import type { CartGroup } from '@/utils/api/records/cart'
import { cartNumbers } from '@/utils/api/records/cart'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface StoreLine {
  store_id: number
  attr_id: number
}

/** The cart of the mall's stores; what goes into it has an entry in the endpoint table. */
export const storeCartApi = coreApi('store/v1/cart', {
  /** Of one store, or of all. */
  list: get<{ store_id?: number | string }, CartGroup[]>('list', {
    numbers: [...cartNumbers, 'store_id', 'stock', 'disabled'],
  }),
  update: post<StoreLine & { goods_id: number; num: number }, null>('update'),
  remove: post<{ list: StoreLine[] }, null>('del'),
})
