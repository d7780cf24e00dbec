import type { OrderGoodsRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post, type Endpoints } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** An order that its buyer collects, or has collected. */
export interface WriteOffOrder {
  id: number
  logo_img?: string
  store_name: string
  detail?: OrderGoodsRecord[]
  pay_money?: Amount
  clerk_code?: string
  created_at: string | number
  pay_time: string | number
  /** When it was written off. */
  appointment_time?: string | number
  user_mobile?: string
  mobile?: string
  receiver_name?: string
  region_name?: string
}

/** A finished write-off in the log. Its clerk, and what was ordered, may be gone since. */
export interface ClerkLogRecord {
  id: number
  created_at: string | number
  clerkUser?: { id: number; nickname: string }
  detail?: { goods_name: string; cover_pic: string; num: number }[]
  order?: { goods_price?: Amount }
}

/** What writes codes off. Members who work as clerks and the back offices of stores have them below paths of their own. */
export const clerkCalls = {
  /** What a code stands for. */
  order: get<{ clerk_code: string }, WriteOffOrder>('clerk-common-detail'),
  writeOff: post<{ clerk_code: string }, null>('clerk-common'),
  log: get<PageQuery, PageList<ClerkLogRecord>>('clerk-common-log'),
  logOrder: get<{ id: number }, WriteOffOrder>('clerk-common-log-detail'),
}
export type ClerkApi = Endpoints<typeof clerkCalls>

/** In the name of the member who is logged in. */
export const clerkApi = coreApi('store/v2/clerk', clerkCalls)
