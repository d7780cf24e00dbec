import type { ServicePlace } from '@/modules/booking/orderApi'
import type { NewComment } from '@/modules/goods/commentApi'
import type { OrderListQuery } from '@/utils/api/orders'
import type { OrderGoodsRecord, OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** An order of a service; `order_status` is one of `ServiceStatus`. */
export interface ServiceOrderRecord extends OrderRecord {
  /** Where it is done, in words. */
  service_type_text?: string
  /** When it begins. */
  reserve_date_time?: string
  is_comment?: number
  /** Above 0: it is in after-sales. */
  is_feedback?: number
  /** 1: a time can be booked now. */
  can_reserve?: number
  reserve?: {
    /** 0: no time is booked yet. */
    reserve_status: number
    /** Who chooses who serves: the shopper may (1), has to (2), or the store does (3). */
    employee_selection?: number
    /** Why whoever was to serve has refused. */
    reject_reason?: string
  }
  /** 1: one use of a service card. */
  is_secondary_card?: number
  secondary_card?: {
    /** 2: cancelling late costs uses. */
    reservation_cancel_type: number
    reservation_cancel_deduct: number
    /** From how many hours before the service it is late. */
    reservation_cancel_hour: number
  }
}

/** The same on its own page. */
export interface ServiceOrder extends ServiceOrderRecord, OrderTexts {
  shipping_type_text?: Record<string, string>
  /** Who serves. */
  tech?: { name: string; avatar?: string }
  /** Where, unless they come to the shopper. */
  service_address?: ServicePlace & { store_name?: string }
}

export type ServiceOrderList = PageList<ServiceOrderRecord> &
  OrderTexts & {
    /** How many orders are in each state. */
    tab_badge?: Record<string, number>
  }

/** What can be said of an order, and who has served. */
export interface RatingForm {
  list: (Pick<OrderGoodsRecord, 'id' | 'goods_id' | 'goods_name' | 'pic_url'> & { tags?: string[] })[]
  tech?: { name: string; avatar?: string; store?: { store_name: string } }
}

interface ServiceComment extends NewComment {
  tags: string[]
  /** The special scores: "staff_score", "major_score" ... */
  [score: `${string}_score`]: number
}

export const reserveOrderApi = coreApi('v1/order/reserve-order', {
  numbers: ['employee_selection', 'reservation_cancel_deduct', 'reservation_cancel_hour', 'tab_badge'],
  list: get<OrderListQuery, ServiceOrderList>('list'),
  detail: get<{ order_id: number }, ServiceOrder>('detail'),
  /** All is well, says the shopper. */
  acceptance: get<{ order_id: number }, null>('acceptance', { once: true }),
  ratingForm: getRecord<{ order_id: number }, RatingForm>('comment-detail'),
  rate: post<
    {
      order_id: number
      comments: ServiceComment[]
      /** 1: the rating names who has served. */
      show_tech: number
    },
    null
  >('comment'),
})

export const serviceCardApi = coreApi('secondary-card/v1/default', {
  cancelReservation: post<{ main_order_id: number }, null>('cancel-reservation'),
})
