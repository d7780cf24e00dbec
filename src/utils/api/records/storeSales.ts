import type { OrderAmount, OrderGoodsRecord, OrderRecord } from './order'
import type { PageList, PageQuery } from './page'

/** Who has bought, as sellers are told. */
export interface Buyer {
  /** Nobody once the account is closed. */
  base_user?: { nickname: string; avatar_url: string }
}

/** An order as the owner of its store sees it. */
export type SalesOrder = OrderRecord & Buyer

/** A goods that a shopper wants to give back. */
export interface SalesRefund extends Buyer, Partial<OrderAmount> {
  id: number
  orderDetail?: OrderGoodsRecord
  /** `RefundStatus` and `RefundType`, by the names that orders have for theirs. */
  order_status: number
  shipping_type: number
}

export interface StoreSales extends PageList<SalesOrder> {
  stat_tab?: { order_status: number; order_status_text: string; num: number }[]
  order_status_list: Record<string, string>
  shipping_type_list: Record<string, string>
}

export interface StoreRefunds extends PageList<SalesRefund> {
  stat_tab?: { refund_status: number; refund_status_text: string; num: number }[]
  refund_status_list: Record<string, string>
  refund_type_list: Record<string, string>
}

/** Status 999: all. */
export interface StoreSalesQuery extends PageQuery {
  order_status: number
  keyword?: string
  /** What the keyword is: `order_no`, `goods_name`, `nickname` or `mobile`. */
  search_type?: string
}
export interface StoreRefundsQuery extends PageQuery {
  refund_status: number
}
