import type { Amount } from '@/utils/values/money'
import type { PayOrder } from './payment'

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
