import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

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
  numbers: ['praise', 'sales_volume'],
  list: get<PageQuery, PageList<FavouriteStore>>('collect-list'),
  /** `type` 1 adds a store to the favourites, 0 takes it off. */
  collect: get<{ store_id: number; type: 0 | 1 }, null>('collect'),
})
