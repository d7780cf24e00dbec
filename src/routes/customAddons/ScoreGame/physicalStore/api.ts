import type { ScoreOrderLine, ScoreShopOrder } from '@/editions/scoreGame/orderApi'
import type { NewComment } from '@/modules/goods/commentApi'
import type { OrderGoodsRecord } from '@/utils/api/records/order'
import type { PayOrder } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A project that is bought at once, as its page hands it to the order's. */
export interface ScoreOrderParams {
  num: 1
  shop_id: number
  project_id: number
  /** The therapist, or the device. */
  project_source_id: number
  /** The seat; 0 for a therapist. */
  device_code: number
  location_style: number
  address_id: 0
  latitude: Amount
  longitude: Amount
}

/** `pay_type` 0 with a card's id: one of its uses pays. */
export interface ScoreOrderRequest {
  type: string
  data: ScoreOrderParams & { pay_type?: number | number[]; card_id?: number }
}

/** The service card that can pay the order. */
export interface OfferedCard {
  id: number
  pic_url?: string
  card_name: string
  /** Uses left. */
  num?: number
}

export interface ScoreOrderPreview {
  total_pay_money?: Amount
  pay_money?: Amount
  group_order_goods?: {
    goods: { shop_name?: string; goods_details: ScoreOrderLine[] }[]
    mch_order_info?: Pick<ScoreShopOrder, 'original_goods_price' | 'discount_price' | 'pay_money'>
  }[]
  secondary_card?: OfferedCard | null
}

export type ScoreTrade = Required<Pick<PayOrder, 'trade_id' | 'trade_no'>>

export const projectOrderApi = coreApi('score-game/v1/shop-order', {
  numbers: ['device_code', 'remaining_time', 'service_end_time'],
  preview: post<ScoreOrderRequest, ScoreOrderPreview>('preview', { showLoading: true }),
  create: post<ScoreOrderRequest, ScoreTrade>('create', { showLoading: true }),
  /** What can be rated of an order, by its buyer and by those who serve. */
  ratedProjects: get<
    { order_id: number },
    Pick<OrderGoodsRecord, 'id' | 'goods_id' | 'goods_name' | 'pic_url' | 'attr' | 'goods_attr_name'>[]
  >('comment-detail'),
  rate: post<{ order_id: number; comments: NewComment[] }, null>('comment', { showLoading: true }),
})
