import type { WriteOffOrder } from '@/modules/writeOff/api'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, post } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** What a write-off was for, as far as the app tells the kinds apart. */
export const ClerkKind = { card: 10, service: 16, order: 18, reservation: 19 } as const

/** An order that is collected at the clinic. */
export interface CollectedOrder extends WriteOffOrder {
  clerk_type: typeof ClerkKind.order
  order_status: number
}

/** An examination, which has no number of its own. */
export interface BookedTicket {
  clerk_type: typeof ClerkKind.reservation
  nickname?: string
  patient_name?: string
  mobile?: string
  idCardNo?: string
  reservation_time?: Amount
  time_str?: string
  created_at?: Amount
  reservation_status?: number
  extra?: { clerk_name?: string }
  clerk_time?: Amount
}
export interface ClerkLogRow {
  id: number
  type: number
  type_text: string
  mall_logo: string
  mall_name: string
  pic?: string
  name?: string
  /** Who has written it off. */
  nickname: string
  created_at: Amount
  extra?: {
    service_type_text?: string
    order_money?: Amount
    clerk_nums?: number
    verifiable_times?: number
    unit_times?: number
    /** 1: what is settled counts, not what the service brings in. */
    reservation_model?: number
    clerk_money?: Amount
    service_income?: Amount
  }
}

/** A card that was used, or a service that was done: what the log says of it is all there is. */
type ServiceTicket = ClerkLogRow &
  ({ clerk_type: typeof ClerkKind.card } | { clerk_type: typeof ClerkKind.service })
export type ClerkTicket = CollectedOrder | BookedTicket | ServiceTicket

export const clinicClerkApi = zentaroStaff.api('zentaro/v2/clerk', {
  numbers: ['reservation_model'],
  /** What a code stands for. */
  ticket: get<{ clerk_code: string }, ClerkTicket>('detail'),
  writeOff: post<{ clerk_code: string }, null>('confirm'),
  logTicket: get<{ id: number }, ClerkTicket>('log-detail'),
  getStoreClerkLog: get<PageQuery, PageList<ClerkLogRow>>('store-log'),
  getZentaroStoreClerkLog: get<PageQuery, PageList<ClerkLogRow>>('clinic-log'),
  getClerkLog: get<PageQuery, PageList<ClerkLogRow>>('own-log'),
})

/** Of the whole chain, of the clinic, or of who is signed in. */
export function logOf(type: string) {
  if (type === 'admin') return clinicClerkApi.getStoreClerkLog
  return type === 'zentaro' ? clinicClerkApi.getZentaroStoreClerkLog : clinicClerkApi.getClerkLog
}
