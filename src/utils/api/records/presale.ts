import type { Amount } from '@/utils/values/money'
import type { OrderPreview } from './checkout'

/** What an order is asked for now is its deposit; the rest follows in a window of the activity's. */
export interface PresalePreview extends OrderPreview {
  deposit_presale_active?: {
    /** "YYYY-MM-DD HH:mm:ss", or empty. */
    final_payment_start_at?: string
  } | null
}

export const PresaleStatus = { depositDue: 0, finalDue: 1, paid: 2, late: 3, closed: 4 } as const

/** The sale that an order was made in. */
export interface PresaleTerms {
  deposit_price: Amount
  final_payment_start_at: string
  /** In seconds since 1970. */
  final_payment_end_at: number
  /** 1: so many days after the last payment; 0: from a day on. */
  delivery_time_way: number
  /** 0: it is being prepared. */
  shipping_days: number
  send_goods_start_at?: string | null
}
