import type { OrderGoodsRecord, OrderRecord } from './order'
import type { Buyer } from './storeSales'

/** A request's state; texts for people come with each reply. */
export const RefundStatus = {
  applied: 0,
  completed: 1,
  agreed: 3,
  returning: 4,
  awaitingShipment: 5,
  refused: -1,
  /** A second state of the return; the server's text tells which. */
  returned: -2,
} as const

export const RefundType = { money: 1, goods: 2, exchange: 3 } as const

/** What a shopper has asked back for one goods line. */
export interface RefundRecord {
  id: number
  /** `RefundType` */
  type?: number
  /** `RefundStatus` */
  refund_status: number
  refund_status_map?: Record<string, string>
  refund_price: string
  num?: number
  orderDetail?: OrderGoodsRecord
  /** The shop that sold it, where the list doesn't name one for all. */
  mall_name?: string
  /** What it was bought with, as sellers are told. */
  order?: Pick<OrderRecord, 'order_no'> & Buyer
  step?: RefundStep[]
  /** By step state. */
  step_status_map?: Record<string, string>
  /** JSON text of the address that the goods go back to; empty when there is none. */
  saler_address?: string
}

export interface RefundStep {
  status: number
  created_at: string
  /** JSON text: what was said, by its label. */
  content: string
}

/** What can be asked for a goods line. */
export interface RefundTerms {
  order_status?: number
  /** `goods_price` is what the shopper paid for all pieces. */
  goods_info: OrderGoodsRecord & { goods_price: string }
  feedback_type: { type: number; name: string; reason: RefundChoice[] | null }[]
  /** How goods are fetched. */
  feedback_pick?: RefundChoice[] | null
}

export interface RefundChoice {
  id: number | string
  value: string
}

export interface RefundRequest {
  order_detail_id: number
  shipping_status: number
  /** `RefundType` */
  type: number
  reason_id: number | string
  reason: string
  remark: string
  refund_price: string
  num: number
  pick_type_code: number | string
  /** JSON text of the pictures' addresses. */
  pic_list: string
}
