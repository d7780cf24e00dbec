import { storedRecord, storedText } from '@/platform/storage'
import { addonTokenEntry } from '@/utils/server/addonApi'
import type { Amount } from '@/utils/values/money'
import { createBackOffice } from './backOffice'

/** A store as its admin's session knows it. */
export interface StoreAdmin {
  id: number
  store_name: string
  /** The admin's login account. */
  shop_mobile: string
  logo_img: string
  /** What can be withdrawn, and what is still to be settled. */
  balance?: Amount
  unsettled_amount?: Amount
  /** The store's number, where stores have one. */
  addons_store_number_id?: number | string
  /** 1: the staff see the statistics of the mall's own clerks. */
  is_show_platform_store_clerk?: number
}

/** The staff of one physical store. */
export const storeAdmin = createBackOffice<StoreAdmin>({
  token: storedText('storeToken'),
  header: 'x-access-store-token',
  staff: storedRecord<StoreAdmin | null>('storeAdminInfo', () => null),
  staffPath: 'store/v1/store/store-info',
  whoIs: ({ id }) => id,
  loginRoute: '/plugins2/Store/admin/login',
  homeRoute: '/plugins2/Store/admin/store',
})

export interface DravikMerchant extends StoreAdmin {
  /** How many orders wait to be collected, and to be delivered. */
  take_num?: Amount
  pay_num?: Amount
}

/** The merchant of an O2O store. */
export const dravikMerchant = createBackOffice<DravikMerchant>({
  token: storedText('dravikStoreToken'),
  header: 'x-access-dravik-store-token',
  staff: storedRecord<DravikMerchant | null>('storeInfo', () => null),
  staffPath: 'dravik/v2/store/index',
  whoIs: ({ id }) => id,
  loginRoute: '/customDesigns/DravikStore/merchant/login',
  homeRoute: '/customDesigns/DravikStore/merchant/index',
})

/** Somebody who works in the clinic, with the address of the store that they have chosen. */
export interface TovimarStaff {
  shop_mobile: string
  province?: string
  city?: string
  district?: string
  street?: string
  community?: string
  address?: string
  longitude?: Amount
  latitude?: Amount
}

/** The clinic's doctors, nurses, pharmacists and technicians. */
export const tovimarStaff = createBackOffice<TovimarStaff>({
  token: storedText('tovimarToken'),
  header: 'x-access-tovimar-store-token',
  staff: storedRecord<TovimarStaff | null>('tovimarInfo', () => null),
  staffPath: 'tovimar/v2/store/index',
  whoIs: ({ shop_mobile }) => shop_mobile,
  loginRoute: '/customDesigns/Tovimar/doctorSide/login',
  homeRoute: '/customDesigns/Tovimar/doctorSide/index',
  // Staff of several stores work for the one that they chose last.
  workplace: {
    header: 'x-store-id',
    entry: storedText('tovimarStoreId'),
  },
})

export interface ZentaroStaffInfo {
  id: number
  /** The person's name; `username` is the login account. */
  account: string
  username: string
  role: string
  /** 1: the store's administrator. */
  role_id: number
  avatar: string
}

/** The staff of an outpatient clinic. */
export const zentaroStaff = createBackOffice<ZentaroStaffInfo>({
  token: storedText('zentaroToken'),
  header: 'x-access-zentaro-store-token',
  staff: storedRecord<ZentaroStaffInfo | null>('zentaroInfo', () => null),
  staffPath: 'zentaro/v2/store/index',
  whoIs: ({ id }) => id,
  loginRoute: '/customDesigns/Zentaro/Store/login',
  homeRoute: '/customDesigns/Zentaro/Store/index',
  workplace: { entry: storedText('zentaroStore') },
})

export interface KelmontStaff {
  avatar_url?: string
  user_name: string
  mobile: string
  /** The role's code; `group_text` is its label. */
  group: number
  group_text?: string
  branch_office_name?: string
  total_performance?: number | string
  total_commission?: number | string
  withdrawable_money?: number | string
  no_settlement?: number | string
  commission_withdrawal?: number | string
}

/** The course-sales staff. Their login logs them in as a shopper first, and both sessions end together. */
export const kelmontStaff = createBackOffice<KelmontStaff>({
  token: addonTokenEntry,
  header: 'x-access-kelmont-token',
  staff: storedRecord<KelmontStaff | null>('kelmontInfo', () => null, { personal: true }),
  staffPath: 'kelmont/v2/user/info',
  whoIs: ({ mobile }) => mobile,
  loginRoute: '/customDesigns/Kelmont/pages/login/login',
  homeRoute: '/customDesigns/Kelmont/pages/index/index',
})

/** People with an e-signed contract, who are paid wages. Their session ends with that of the shopper. */
export const wageEarner = createBackOffice<{ mobile: string }>({
  token: storedText('userWagesToken', { personal: true }),
  header: 'x-access-userwages-token',
  staff: storedRecord<{ mobile: string } | null>('userWagesInfo', () => null, { personal: true }),
  staffPath: 'v1/userwages/auth/info',
  whoIs: ({ mobile }) => mobile,
  loginRoute: '/pages/userWages/login',
  homeRoute: '/plugins3/solmarek/signingProcess',
})
