import type { CreatedOrder, Transaction } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const SortType = { distance: 'DISTANCE_ASC', rating: 'COMMENT_DESC', price: 'PRICE_ASC' } as const

/** "2027-01-05"; both are empty where no days are set. */
interface StayDates {
  checkInDate: string
  checkOutDate: string
}

interface HotelQuery extends StayDates {
  page: number
  /** Hotels on a page. */
  row: number
  cityCode?: string
  latitude: Amount
  longitude: Amount
  sortType: (typeof SortType)[keyof typeof SortType]
  /** Of the hotel's name. */
  keyword: string
}

export interface HotelListRow {
  hotelCode: string
  hotelName: string
  address?: string
  commentPoint?: Amount
  /** In kilometres. */
  distince?: Amount
  minPrice?: Amount
  images?: { url: string }[]
  latitude?: Amount
  longitude?: Amount
}

/** Empty texts narrow nothing. */
export interface RoomFilter {
  bedType: string
  /** A key of the hotel's `breakfastType`. */
  breakfast: string
  minPrice: string
  maxPrice: string
}

export interface RoomPlan {
  roomCode: string
  planCode: string
  roomName?: string
  images?: string[]
  /** The supplier's code for it, whatever the hotel's `breakfastType` has for keys. */
  breakfast?: string
  policyRules?: { desc?: string }[]
  goods_price?: Amount
}

export interface HotelDetail {
  hotelCode: string
  hotelName?: string
  /** Several are separated by "/". */
  tel?: Amount
  address?: string
  latitudeGd?: Amount
  longitudeGd?: Amount
  shortDesc?: string
  images?: { url: string }[]
  bedType?: string[]
  /** Names by code; of a list the positions are the codes. */
  breakfastType?: Record<string, string> | string[]
  data?: RoomPlan[]
}

/** What is booked, in the server's own codes. */
export interface BookedPlan extends StayDates {
  hotelCode: string
  roomCode: string
  planCode: string
}

interface BookingQuery extends BookedPlan {
  /** Rooms. */
  num: number
  is_use_buying_card: 0 | 1
}

export interface HotelDeduction {
  name?: string
  money?: Amount
  /** The lines that tell of the buying card. */
  extra?: string[]
  is_use?: number | boolean
}
type Deductions = Record<string, HotelDeduction>

export interface HotelPreview {
  images?: string[]
  roomName?: string
  policyRules?: { desc?: string }[]
  /** Of one room for the stay. */
  settAmount?: Amount
  /** Rooms that are left. */
  roomQuantity?: number
  goods_price: Amount
  deduct?: Deductions
  roomFaclities?: string[]
  total_pay_money: Amount
}

/** One for each room. */
export interface GuestInfo {
  guestName: string
  cardNo: string
  telephone: string
}

export const HotelOrderStatus = { unpaid: 0, paid: 1 } as const
export const RefundStatus = { refused: -1, underReview: 1, refunded: 2 } as const
/** What the list is narrowed by; these aren't the codes of `order_status`. */
export const HotelOrderFilter = { unpaid: 1, underway: 2, done: 3, afterSales: 4 } as const

export interface HotelOrder {
  id: number
  order_no: string
  order_status: number
  order_status_text?: string
  hotel_name?: string
  room_name?: string
  rooms_data?: {
    images?: string[]
    policyRules?: { desc?: string }[]
    hotel_info?: Pick<HotelDetail, 'hotelName' | 'tel' | 'address' | 'latitudeGd' | 'longitudeGd'>
  }
  /** Of one room for the stay. */
  settAmount?: Amount
  num: number
  /** In seconds since 1970. */
  checkInDate?: Amount
  checkOutDate?: Amount
  checkInDateText?: string
  checkOutDateText?: string
  goods_price?: Amount
  total_pay_money?: Amount
  marketing?: { deduct?: Deductions }
  /** 1: its buyer has asked for the money back. */
  is_refund: number
  /** 1: it can't be given back any more. */
  push_status?: number
  refund?: { refund_resone?: string; refund_status?: number } | null
  created_at?: Amount
  pay_time?: Amount
  guest_info?: GuestInfo[]
  /** In kilometres. */
  distince?: Amount
  params?: { hotelCode?: string }
}

interface HotelOrderQuery extends PageQuery {
  keyword: string
  status?: number
}

export const domesticHotelsApi = addonApi('domestic-hotels/v1', {
  numbers: ['roomQuantity'],
  getCityCode: get<{ city: string }, { cityCode?: string } | null>('hotels/get-city-code'),
  getHotelsList: get<HotelQuery, PageList<HotelListRow>>('hotels/get-list', { numbers: ['row'] }),
  getHotelsDetail: get<StayDates & RoomFilter & { hotelCode: string }, HotelDetail>(
    'hotels/get-hotel-detail',
  ),
  toOrderPreview: post<BookingQuery, HotelPreview>('order/preview'),
  toCreateOrder: post<BookingQuery & { guest_info: GuestInfo[]; goods_price: Amount }, CreatedOrder>(
    'order/create',
  ),
  getOrderList: get<HotelOrderQuery, PageList<HotelOrder>>('order/order-list'),
  getOrderDetail: get<{ id: number }, HotelOrder>('order/order-detail'),
  /** A trade for an order that was left unpaid. */
  toPay: post<
    { id: number },
    Pick<Transaction, 'trade_no' | 'trade_id' | 'rand_rule'> & { pay_success_page?: string }
  >('order/to-pay', { showLoading: true, once: false }),
  toCancel: post<{ id: number }, null>('order/cancel', { showLoading: true }),
  toRefund: post<{ id: number; refund_reason: string }, null>('order/to-refund', { showLoading: true }),
})
