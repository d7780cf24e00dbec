import type { DiyPage } from '@/utils/api/records/decoration'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface SubscribeDetail {
  /** 1: goods, which are reserved elsewhere. */
  type: number
  /** 0: there is no store to choose. */
  is_store: number
  /** Addresses of pictures. */
  banner?: string[]
  title: string
  price: Amount
  active_time: string
  subscribe_time: string
  use_time: string
  /** HTML. */
  desc?: string
}

export interface Reservation {
  id: number
  active_id: number
  /** The order of reserved goods; a service has none. */
  order_id?: number
  title: string
  cover_pic: string
  price: Amount
  num: number
  appointment_time: string
  store_name?: string
  /** In the server's words; `status_type` colours them. */
  status: string
  status_type: number
}

export const subscribeApi = coreApi('subscribe/v1/default', {
  texts: ['status'],
  home: get<{}, DiyPage>('diy-index'),
  detail: get<{ active_id: number }, SubscribeDetail>('detail'),
  /** What the person has reserved, the newest first. */
  reservations: get<PageQuery, PageList<Reservation>>('reservation-list'),
  /** HTML. */
  rules: get<{}, { rules: string }>('rules'),
})
