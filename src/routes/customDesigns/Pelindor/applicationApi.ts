import type { ShopLocation } from '@/modules/recruitment/shopLocation'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** The ids of its region are sent as text. */
export interface ShopApplyForm extends Record<keyof ShopLocation, string> {
  /** 0: a new one. */
  id: number
  store_name: string
  shop_mobile: string
  address: string
  license_img: string
  shop_owner: string
  logo_img: string
  store_background: string
  store_desc: string
}

export const CheckStatus = { waiting: 0, approved: 1, refused: 2 } as const

/** The member's application, once there is one. */
export interface ShopRecruitState {
  store?: Partial<ShopApplyForm> & {
    /** `CheckStatus` */
    check_status: number
    check_remark?: string
  }
  /** The back office of an approved shop: a web page outside the app. */
  store_account?: { store_login_url: string; account: string }
}

export const shopEntryApi = coreApi('pelindor/v1/apply', {
  texts: ['city_id', 'district_id', 'latitude', 'longitude', 'province_id'],
  /** What a shop is offered, as HTML, and the name of that text. */
  agreement: getRecord<{}, { recruit_title?: string; recruit_content?: string }>('agreement', {
    showLoading: true,
  }),
  state: get<{}, ShopRecruitState | null>('recruit', { showLoading: true }),
  apply: post<ShopApplyForm, null>('enter-apply', { showLoading: true }),
})
