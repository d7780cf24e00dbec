import { noLogin } from '@/modules/backOffice/rememberedLogin'
import { storedRecord } from '@/platform/storage'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** The one call that works without the staff's session, as it begins it. */
export const storeLoginApi = coreApi('store/v2/auth', {
  login: post<{ username: string; password: string }, { access_store_token: string }>('login'),
})

export const rememberedLogin = storedRecord('storeLogin', noLogin)

export const CashierPayStatus = { unpaid: 0, paid: 1, closed: 2 } as const

/** An amount that a customer was to pay in the store. */
export interface CashierLogRow {
  id: number
  order_no: string
  /** `CashierPayStatus` */
  pay_status: number
  pay_time: string
  /** In yuan: what was to be paid, and what has been. */
  money?: Amount
  pay_money?: Amount
  user?: { id: number; nickname: string; mobile?: string; avatar_url?: string }
}

export interface CashierLogQuery extends PageQuery {
  /** Nickname, id or mobile of the customer. */
  keyword?: string
  order_no?: string
  /** Days, both included. */
  start_time?: string
  end_time?: string
  /** `CashierPayStatus`, or "999" for all. */
  order_status?: number | string
}

export const storeAdminApi = storeAdmin.api('', {
  cashierLog: get<CashierLogQuery, PageList<CashierLogRow>>('store/v1/store/cashier-log'),
  closeCashierOrder: post<{ id: number }, null>('store/v2/order/cashier-close'),
})

/** The share of each sale that the store grants, in per cent, and what the mall allows. */
export interface Concession {
  rate?: Amount
  min?: Amount
  max?: Amount
}

/** Where the store's part of split payments goes. */
export interface RoutingForm {
  mcht_cd: string
  bank_account: string
  name: string
  /** One of the `account_list`. */
  bank_account_type: string
}

export interface RoutingSetting {
  /** The payment provider's page on which such an account is applied for. */
  routing_url?: string
  link_tips?: string
  bank_account_tips?: string
  account_list?: { name: string; value: string }[]
  /** What was sent before. */
  apply?: RoutingForm
}

export const storeProfitApi = storeAdmin.api('store/v2/profit', {
  texts: ['bank_account_type'],
  concession: get<{}, Concession>('concession'),
  setConcession: post<{ new_rate: string }, null>('set-concession'),
  routing: get<{}, RoutingSetting>('routing'),
  applyRouting: post<RoutingForm, null>('apply-routing'),
})
