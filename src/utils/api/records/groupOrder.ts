import type { Amount } from '@/utils/values/money'
import type { OrderAddressInfo } from './checkout'

/** How the group stands that an order waits for. */
export const GroupStatus = { unpaid: 0, joining: 1, succeeded: 2, failed: 3 } as const

/** An order that is sent once its group is full. */
export interface GroupOrder {
  id: number
  activity_id?: number
  /** `GroupStatus`. */
  group_status: number
  group_status_text: string
  /** How its buyer takes part. */
  status_text: string
  order_no: string
  created_at: string
  pay_at?: string | number | null
  /** When the group succeeded or failed. */
  updated_at?: string | number | null
  goods?: { cover_pic: string; goods_name: string; price: Amount } | null
  goodsAttr?: { name: string } | null
  /** Servers call it by either name. */
  num?: number
  buy_nums?: number
  /** What the order costs, where that isn't what is paid. */
  total_price?: Amount
  total_pay_price: Amount
  shipping_money?: Amount
  orderMarketing?: { coupon_discount_money: Amount; member_price_deduct: Amount } | null
  payment_type_status?: string
  remark?: string | null
}

export interface GroupOrderReply {
  order: GroupOrder
  address?: Omit<OrderAddressInfo, 'id'> | null
}

/** The group that a paid order waits in. */
export interface GroupResult {
  goods_name: string
  cover_pic: string
  money: Amount
  /** Seconds until the group ends. */
  surplus_second: number
  /** How many people queue. */
  counts: number
  /** When the group was opened. */
  created_at?: string
}
