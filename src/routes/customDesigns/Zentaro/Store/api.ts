import type { RegionChoice } from '@/components/region/regions'
import { noLogin } from '@/modules/backOffice/rememberedLogin'
import { storedRecord } from '@/platform/storage'
import type { PayoutRequest, PayoutSetting } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RegionReply, TownRecord } from '@/utils/api/records/region'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { zentaroStaff, type ZentaroStaffInfo } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

interface LoginForm {
  username: string
  password: string
  remember: boolean
  captcha: string
}

/** Begins two sessions: the staff's, and that of the same person as a member of the mall. */
export const clinicLoginApi = coreApi('zentaro/v2/auth', {
  login: post<LoginForm, { access_zentaro_store_token: string; access_token: string }>('login', {
    showLoading: true,
  }),
})
export const rememberedLogin = storedRecord('zentaroStorePass', noLogin)

export interface ClinicHome {
  /** For the administrator alone: what can be withdrawn, and what is still to be settled. */
  info?: { balance?: Amount; unsettled_amount?: Amount }
  /** The clinics in which somebody works; `type` tells them apart. */
  storeList: { name: string; type: number }[]
  currentType: number
}

export const clinicOfficeApi = zentaroStaff.api('zentaro/v2/store', {
  numbers: ['currentType'],
  home: get<{}, ClinicHome>('home'),
  /** From then on the session's calls answer for that clinic. */
  change: post<{ type: number }, null>('change', { showLoading: true }),
  saveAvatar: post<{ avatar: string }, null>('avatar', { showLoading: true, once: false }),
})

/** What a clinic says of itself. */
export interface ClinicConfig {
  store_name: string
  logo_img: string
  shop_owner: string
  shop_mobile: string
  store_desc: string
  /** "08:30" */
  business_time_start: string
  business_time_end: string
  region: RegionChoice | null
  address: string
  latitude: number
  longitude: number
  /** 1: patients can book examinations. */
  is_reserve: number
  /** Pictures of its rooms, and its licences. */
  pic_list: string[]
  license_img: string[]
}

export const clinicConfigApi = zentaroStaff.api('zentaro/v2', {
  /** Nothing for a clinic that hasn't said anything yet. */
  load: get<{}, Partial<ClinicConfig> | null>('config/index'),
  save: post<Partial<ClinicConfig>, null>('config/save', { showLoading: true, once: false }),
  regions: post<{}, RegionReply>('region/index', { once: false }),
  towns: get<{ district_id: number }, { list: TownRecord[] }>('region/town'),
})

export interface StaffForm {
  /** Absent for somebody new. */
  id?: number
  account: string
  /** The mobile, with which they log in. */
  username: string
  /** Empty: it stays, or is the end of the mobile. */
  password: string
  /** The role's name. */
  role: string
}

export const clinicStaffApi = zentaroStaff.api('zentaro/v2/staff', {
  list: get<PageQuery & { keyword?: string }, PageList<ZentaroStaffInfo>>('list'),
  detail: getRecord<{ id: number }, ZentaroStaffInfo>('detail'),
  /** With what each may do. */
  roles: get<{}, { name: string; desc?: string }[]>('roles'),
  save: post<StaffForm, null>('save', { showLoading: true }),
})

export const clinicFinanceApi = zentaroStaff.api('zentaro/v2/finance', {
  texts: ['type'],
  setting: get<{}, PayoutSetting>('withdraw-setting'),
  withdraw: post<PayoutRequest, null>('withdraw', { showLoading: true }),
})

export interface ClinicGoods {
  id: number
  goods_name: string
  cover_pic: string
  price: Amount
  original_price?: Amount
  sales_num?: Amount
  stock: Amount
}

export const clinicGoodsApi = zentaroStaff.api('zentaro/v2/goods', {
  texts: ['sales_num', 'stock'],
  list: get<PageQuery & { keyword?: string }, PageList<ClinicGoods>>('list'),
})
