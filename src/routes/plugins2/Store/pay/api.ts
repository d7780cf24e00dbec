import type { StoreCategoryLevel } from '@/utils/api/records/store'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import type {
  PickedLine,
  QuickPayGoods,
  QuickPayOrder,
  QuickPayPreview,
  QuickPayShop,
  QuickPayTrade,
} from '@/utils/api/records/quickPay'
import { get, getRecord, post } from '@/utils/server/contract'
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
  order: get<{ trade_id: string }, PaidOrder>('pay-success-order-info', { texts: ['trade_id'] }),
  categories: get<{}, Pick<StoreCategoryLevel, 'list'>>('pay-success-store-cate-list'),
})

/** Goods that staff add to an amount, and amounts that are no longer to be paid. */
export const storeCashierApi = addonApi('store/v1/cashier', {
  goods: post<{ store_id: number; attr_ids: readonly PickedLine[] }, QuickPayGoods[]>('get-goods-by-attr-id'),
  close: post<{ trade_id: number }, null>('close'),
})

export const quickPayApi = coreApi('store/v1/store', {
  cashierCreate: post<QuickPayOrder & { store_id: number }, QuickPayTrade>('cashier-create'),
  cashierPreview: post<QuickPayOrder & { store_id: number }, QuickPayPreview>('cashier-preview'),
  /** What of a trade has been paid, and what is left on credit. */
  getCredit: post<{ trade_id: string }, { pay_money?: Amount; credit_money?: Amount }>('get-credit', {
    beside: ['pay_money', 'credit_money'],
  }),
  /** A store as its quick-pay cashier needs it. */
  scanCode: getRecord<{ store_id: number }, QuickPayShop>('scan-code', {
    numbers: ['cashier_goods_complete_direct', 'cashier_is_open_discount'],
  }),
})
