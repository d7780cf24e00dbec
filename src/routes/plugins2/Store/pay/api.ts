import type { StoreCategoryLevel } from '@/utils/api/records/store'
import { addonApi } from '@/utils/server/addonApi'
import type { PickedLine, QuickPayGoods } from '@/utils/api/records/quickPay'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const cashierOrder = 'cashier_order'

/** A payment with what it was for; each figure may be missing. */
export interface PaidOrder {
  /** `cashierOrder`: an amount that was paid in a store, without an order to look at. */
  order_type?: string
  pay_money?: Amount
  /** What of it is left on credit. */
  credit_money?: Amount
  /** Points that were given for it. */
  give_score?: Amount
  /** How long an order that isn't paid yet still can be. */
  remaining_seconds?: number
  original_goods_price?: Amount
  shipping_money?: Amount
  member_price?: Amount
  /** Points that paid a part. */
  score?: { num?: Amount; money?: Amount }
  store_id?: number
  store_name?: string
  logo_img?: string
  share_title?: string
  share_pic?: string
  share_desc?: string
}

export const payResultApi = addonApi('store/v1/store', {
  texts: ['num', 'order_type'],
  order: get<{ trade_id: string }, PaidOrder>('pay-success-order-info'),
  categories: get<{}, Pick<StoreCategoryLevel, 'list'>>('pay-success-store-cate-list'),
})

/** What the quick-pay cashier needs beside the entries of the endpoint table. */
export const storeCashierApi = addonApi('store/v1/cashier', {
  goods: post<{ store_id: number; attr_ids: readonly PickedLine[] }, QuickPayGoods[]>('get-goods-by-attr-id'),
  close: post<{ trade_id: number }, null>('close'),
})
