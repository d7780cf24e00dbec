import type { CartGroup } from '@/utils/api/records/cart'
import { cartNumbers } from '@/utils/api/records/cart'
import type { PageList, PageQuery } from '@/utils/api/records/page'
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

/** A store that somebody follows. */
export interface FavouriteStore {
  id: number
  logo_img?: string
  store_name: string
  /** Stars. */
  praise: number
  sales_volume: number
  address: string
  /** 1: open now. */
  shop_status: number
  business_time_start: string
  business_time_end: string
}

export const favouriteStoreApi = coreApi('store/v1/store', {
  list: get<PageQuery, PageList<FavouriteStore>>('collect-list', {
    numbers: ['id', 'praise', 'shop_status'],
  }),
  /** `type` 1 adds a store to the favourites, 0 takes it off. */
  collect: get<{ store_id: number; type: 0 | 1 }, null>('collect'),
})
