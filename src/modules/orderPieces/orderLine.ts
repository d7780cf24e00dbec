import type { Amount } from '@/utils/values/money'

/** The least that is to be said of a goods line. */
export interface OrderLine {
  goods_name?: string
  pic_url?: string
  num?: number
  unit?: string
  attr?: string
  price?: Amount
  /** An amount in words, in place of the price. */
  extra_info?: string
  /** Over the picture, such as the kind of sale. */
  tag?: string
  /** How it stands with what its buyer wants to give back. */
  afterSales?: string
  /** "Store": priced in the store's currency. */
  order_source?: string
  /** The page that a tap opens. */
  opens?: string
}
