import type { CardOnSale, HeldCard, HeldCardTerms } from '@/editions/serviceCards/records'
import type { CardService, SecondaryCardWriteOff } from '@/editions/serviceCards/writeOff'
import type { OrderLine } from '@/modules/orderPieces/orderLine'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { TradeReply } from '@/utils/api/records/payment'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** A store where a card can be used. */
export interface CardStore {
  id: number
  store_name: string
  logo_img?: string
  /** Stars, up to 5. */
  praise?: number
  sales_volume?: number
  /** In kilometres. */
  distance?: Amount
  address?: string
  latitude?: Amount
  longitude?: Amount
  business_time_start?: string
  business_time_end?: string
  shop_mobile?: Amount
}

export interface ServiceCardOnSale extends CardOnSale {
  service?: CardService[]
}

export const HeldStatus = { usable: 0, invalid: 1, expired: 2, stopped: 4 } as const

export interface HeldServiceCard extends HeldCard {
  /** `HeldStatus` */
  order_status: number
}

export interface HeldServiceCardDetail extends HeldServiceCard, HeldCardTerms {
  service?: CardService[]
  /** What a booking names it by: its number, and that of its purchase. */
  secondary_card_id: number
  order_no: string
}

const loads = { showLoading: true } as const

export const secondaryCardApi = coreApi('secondary-card/v1/default', {
  numbers: ['end_time_u', 'praise', 'sales_volume'],
  cards: get<PageQuery & { name?: string }, PageList<ServiceCardOnSale>>('secondary-card-list', loads),
  card: getRecord<{ id: number }, ServiceCardOnSale>('secondary-card-detail', loads),
  order: post<{ id: number }, TradeReply>('create-order', { ...loads, once: false }),
  held: get<PageQuery & { order_status: number | string }, PageList<HeldServiceCard>>(
    'my-secondary-card',
    loads,
  ),
  heldCard: getRecord<{ id: number }, HeldServiceCardDetail>('my-secondary-card-detail', loads),
  /** Makes a card of a code that somebody was given. */
  exchange: post<{ code: string }, null>('exchange', loads),
  /** `id` is the card's. */
  stores: get<PageQuery & PlaceQuery & { id: number }, PageList<CardStore>>('store-list', loads),
})

/** One use of a card, as it was booked with a store. */
export interface StoreBooking {
  id: number
  /** `ServiceStatus`; `paid`: the store has yet to take it. */
  status: number
  mall_name?: string
  mall_logo?: string
  /** At the holder's, or at the store. */
  service_type_text?: string
  reserve_date_time?: string
  detail?: OrderLine[]
}

interface BookingTexts {
  order_status_text?: Record<string, string>
  shipping_type_text?: Record<string, string>
}

export interface StoreBookingDetail extends StoreBooking, BookingTexts {
  order_no?: string
  created_at?: string | number
  receiver_name?: string
  mobile?: string
  /** Where the holder is served who isn't served in the store. */
  address?: string
  remark?: string
}

/** In the name of the store whose back office is open. */
export const storeBookingApi = storeAdmin.api('secondary-card/v1/store', {
  numbers: ['appointment_interval_duration'],
  list: get<PageQuery & { order_status: number }, PageList<StoreBooking> & BookingTexts>('order-list'),
  detail: get<{ id: number }, StoreBookingDetail>('order-detail'),
  /** `is_accept` 0 needs a reason. */
  answer: post<{ id: number; is_accept: 0 | 1; refuse_reason?: string }, null>('confirm-order', loads),
  /** `id` is the booking's, as in the reply to the write-off. */
  record: get<{ id: number }, SecondaryCardWriteOff>('clerk-log-detail'),
  writeOff: post<{ clerk_code: string; clerk_nums: number }, { id: number }>('clerk'),
})
