import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A store where a card can be used. */
export interface CardStore {
  id: number
  store_name: string
  logo_img?: string
  /** Stars, up to 5. */
  praise?: number
  sales_volume?: number
  /** In kilometres. */
  distance?: Amount
  address?: string
  latitude?: Amount
  longitude?: Amount
  business_time_start?: string
  business_time_end?: string
  shop_mobile?: Amount
}

export const secondaryCardApi = coreApi('secondary-card/v1/default', {
  /** `id` is the card's. */
  stores: get<PageQuery & PlaceQuery & { id: number }, PageList<CardStore>>('store-list', {
    showLoading: true,
    numbers: ['praise'],
  }),
})
