import type { DiyPage } from '@/utils/api/records/decoration'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Goods or a service that is reserved ahead. */
export interface SubscribeActivity {
  active_id: number
  /** 1: goods; any other: a service. */
  type: number
  /** 2: goods of a physical store. */
  goods_type?: number
  goods_id: number
  store_id?: number
  goods_name: string
  cover_pic: string
  price: Amount
  /** When reservations open. */
  subscribe_time: string
  /** From when on it is sent or used. */
  use_time: string
}

export interface SubscribeActivities {
  banner: string[]
  goods_list: SubscribeActivity[]
  page_count: number
  /** What the mall calls them. */
  addons_name?: string
}

/** A store that offers a service. */
export interface SubscribeStore {
  id: number
  store_name: string
  logo_img?: string
  praise?: Amount
  /** In kilometres; missing where nobody knows where the person is. */
  dis?: Amount
}

export interface ReservationRequest {
  active_id: number
  /** 0 for what needs no store. */
  store_id: number
  /** "2027-01-05 09:30:00" */
  appointment_time: string
}

export interface ReservationBill {
  trade: PayOrder
  money: Amount
}

export interface SubscribeDetail {
  /** 1: goods, which are reserved elsewhere. */
  type: number
  /** 0: there is no store to choose. */
  is_store?: number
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
  detail: getRecord<{ active_id: number }, SubscribeDetail>('detail'),
  /** What the person has reserved, the newest first. */
  reservations: get<PageQuery, PageList<Reservation>>('reservation-list'),
  /** HTML. */
  rules: getRecord<{}, { rules: string }>('rules'),
  index: get<PageQuery & { cate_id: number | string }, SubscribeActivities>('index'),
  payNum: post<ReservationRequest, ReservationBill>('pay-num', {
    once: false,
    numbers: ['source'],
    texts: ['order_type'],
  }),
  storeList: get<{ id: number; lat: number | string; lng: number | string }, SubscribeStore[]>('store-list'),
})
