import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'
import type { GoodsRow } from './goods'

/** A goods that is had for points. */
export interface ScoreGoods extends GoodsRow {
  /** What it takes, in words: "1680积分". */
  exchange_price?: string
}

export interface ScorePurchase {
  order_id: number
  /** JSON text of `ExchangedGoods`. */
  goods: string
  /** What was paid. */
  exchange_price: string
  num: number
  created_at: Moment
}

export type ExchangedGoods = Pick<GoodsRow, 'cover_pic' | 'goods_name'> & { price: Amount }
