import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const ScoreOrderStatus = {
  unpaid: 0,
  /** Paid; a therapist has yet to take it. */
  waiting: 1,
  returning: -1,
  inService: 2,
  returned: -4,
  done: 9,
} as const

/** A project in an order, and who serves it. */
export interface ScoreOrderLine {
  cover_pic: string
  project_name: string
  /** Minutes of one service. */
  service_min?: number
  original_price?: Amount
  price?: Amount
  num?: number
  /** Above 0 while some of the service is left. */
  remaining_time?: number
  /** Seconds left. */
  remaining_second?: number
  project_source_cover_pic?: string
  project_source_name?: string
  /** The seat; a therapist has none. */
  device_code?: number
  shop?: { shop_name: string }
  /** How often its buyer has had this service, and has come to the shop. */
  to_project_num?: number
  to_shop_num?: number
  service_end_time?: number
}

/** An order of a shop of the game, as all who have to do with it see it. */
export interface ScoreShopOrder {
  id: number
  order_no: string
  /** `ScoreOrderStatus` */
  order_status: number
  order_status_text?: string
  goods_num?: number
  pay_money?: Amount
  /** Before the discount of the consumer card. */
  original_goods_price?: Amount
  discount_price?: Amount
  created_at?: string | number
  can_evaluate?: boolean | number
}

export interface ShopperScoreOrder extends ScoreShopOrder {
  shop_info?: { logo_img?: string; shop_name: string }
  order_detail: ScoreOrderLine[]
  is_show_return_button?: boolean | number
}

export interface StaffScoreOrder extends ScoreShopOrder {
  detail: ScoreOrderLine[]
  /** Who has bought. */
  user?: { nickname?: string; mobile?: string }
  created_time?: string
  pay_type_text?: string
  /** Why it was given back. */
  refuse_desc?: string
}

export const scoreOrderApi = coreApi('score-game/v1/shop-order', {
  numbers: ['device_code', 'remaining_time', 'service_end_time'],
  list: get<PageQuery & { keyword?: string }, PageList<ShopperScoreOrder>>('list', { showLoading: true }),
  detail: get<{ order_id: number }, ShopperScoreOrder>('detail', { showLoading: true }),
  cancel: post<{ id: number }, null>('close'),
  giveBack: post<{ order_id: number; refuse_desc: string }, null>('order-refuse'),
})
