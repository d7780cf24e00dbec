import type { RegionChoice } from '@/components/region/regions'
import { get, getRecord, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'

/** What a store says of itself, as its staff keep it. */
export interface StoreConfig {
  store_name: string
  /** The store's category. */
  c_id: number | ''
  shop_owner: string
  store_desc: string
  logo_img: string
  store_background: string
  /** Pictures of the store; the server spells it so. */
  bannar_pic: string[]
  license_img: string[]
  /** "09:00" */
  business_time_start: string
  business_time_end: string
  region: RegionChoice | null
  address: string
  latitude: number
  longitude: number
  /** `StoreStyle` */
  store_style: number
  is_show_cashier: number
  is_hide_phone: number
}

export const storeConfigApi = storeAdmin.api('store/v2/config', {
  load: getRecord<{}, { config: Partial<StoreConfig>; categories?: { id: number; name: string }[] }>('index'),
  save: post<Partial<StoreConfig>, null>('save', { once: false }),
  /** Whether the staff are told of each new order. */
  notices: get<{}, { is_message: number }>('notices'),
  setNotices: post<{ is_message: number }, null>('set-notices'),
})
