import { get } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** A service that a card holds, and how often. */
export interface CardService {
  service_title: string
  service_num: number
  service_original_price: Amount
}

/** One use of a card as the clerk writes it off, or has done. */
export interface SecondaryCardWriteOff {
  mall_logo?: string
  order?: { receiver_name?: string; mobile?: string; address?: string }
  secondary_card: {
    /** 0: the booking has neither contact nor address; 1: it has a time, a duration and a way of service. */
    reservation_type: number
    /** Minutes. */
    appointment_interval_duration?: number
    service_type_text?: string
    service?: CardService[]
    secondary_card_order_no: string
    created_at: string | number
    pay_time?: string
    pay_money?: Amount
    /** What the store gets for it. */
    service_income?: Amount
    clerk_time?: string
  }
  reservation_service_order?: { service_start_at?: string; service_end_at?: string; finish_at?: string }
  /** The holder. */
  user?: { nickname: string; id: number; mobile?: string }
}

/** In the name of the store whose back office is open. */
export const cardCodeApi = storeAdmin.api('secondary-card/v1/store', {
  numbers: ['appointment_interval_duration'],
  /** What a code stands for. */
  code: get<{ clerk_code: string }, SecondaryCardWriteOff>('clerk-detail'),
})
