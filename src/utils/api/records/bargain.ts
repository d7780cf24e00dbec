import type { Amount } from '@/utils/values/money'

/** A price that friends cut, up to the lowest that its activity allows. */
export interface BargainPrice {
  min_price: Amount
  /** Cut so far. */
  bargain_price: Amount
  /** Still to be cut; 0 or less once the lowest price is reached. */
  reset_price: number
  /** When its time is up, in seconds since 1970. */
  finish_time_at: number
}

/** One of the person's own bargains, as their list has it. */
export interface BargainOrderRow extends BargainPrice {
  bargain_order_id: number
  bargain_active_id: number
  cover_pic: string
  goods_name: string
  /** Once it is over: 1 when it has succeeded. */
  order_status: number
  /** 1: the activity takes new bargains. */
  status: number
}

/** What the list is asked for. */
export const BargainFilter = { running: 0, over: 2 } as const
