import { coreApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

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

export interface VipCentre {
  userInfo: { avatar_url?: string; nickname?: string; level_name?: string }
  up_data: { level: number; expired_date?: string; user_level_expired?: string }
  balance: string
  /** What each higher level brings; empty at the top. */
  member_benefit_list: {
    name: string
    memberBenefitList: { picUrl?: string; title?: string; content: string }[]
  }[]
}

export const vipApi = coreApi('v1/user/user', {
  centre: get<{}, VipCentre>('vip-center', { numbers: ['level'] }),
})
