import type { Amount } from '@/utils/values/money'
import type { CreatedOrder, Deduction, DeductMap } from './checkout'

/** A shop where people pay amounts that they type in themselves. */
export interface QuickPayShop {
  logo_img?: string
  store_name: string
  /** 1: a member's card counts for a part of the amount only. */
  cashier_is_open_discount?: number
  /** Above 0: picked goods show; 1: they are paid with the amount. */
  cashier_goods_complete_direct?: number
  advertising?: {
    is_open?: number | boolean
    /** 1 for `pic`, 2 for `videoUrl`. */
    type?: number
    pic?: string
    videoUrl?: string
    /** Opened outside the app. */
    url?: string
  }
}

export interface PickedLine {
  attr_id: number
  goods_id: number
  num: number
}

/** An amount with what lowers it. */
export interface QuickPayOrder {
  money: Amount
  remark: string
  /** Copies that the person owns. */
  user_coupon_id?: number[]
  user_card_id?: number
  /** The part of the amount for which the card counts. */
  user_card_money?: number
  attr_ids?: PickedLine[]
  [deduction: `is_use_${string}`]: boolean | number | undefined
}

export interface QuickPayPreview {
  pay_money: Amount
  /** What the member's card takes off. */
  discount_money?: Amount
  total_pay_money_not_coupon?: Amount
  marketing?: { deduct?: DeductMap; credit?: Deduction }
}

export type QuickPayTrade = Pick<CreatedOrder, 'transaction' | 'pay_success_page'>

/** A picked goods; its `id` is that of its specification. */
export interface QuickPayGoods {
  id: number
  goods_id: number
  goods_name: string
  cover_pic: string
  attr?: string
  price?: Amount
}
