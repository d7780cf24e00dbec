import type { WriteOffOrder } from '@/modules/writeOff/api'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { GoodsCategory, GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { QuickPayOrder, QuickPayPreview, QuickPayTrade } from '@/utils/api/records/quickPay'
import type { FeaturedGoods, PlaceQuery, StoreCategoryLevel } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface MerchantGoodsQuery extends PageQuery {
  /** 0: what all of them sell. */
  mch_id: number | string
  /** Of the merchant's own categories; 0: all. */
  cate_id: number
  keyword: string
}

/** A merchant's page and lists have entries in the endpoint table. */
export const merchantApi = coreApi('mch/v1', {
  goods: get<MerchantGoodsQuery, PageList<GoodsRow>>('goods/list'),
  /** Of the goods that all merchants sell. */
  categoryTree: get<{}, GoodsCategory[]>('goods/cate-tree'),
  /** What the merchants near a place are known for. */
  featured: get<PageQuery & PlaceQuery, PageList<FeaturedGoods & { mch_id: number }>>('goods/excellent-list'),
  /** A category of merchants, with those below it. */
  category: get<{ cate_id: number | string }, Partial<Pick<StoreCategoryLevel, 'cate_info' | 'list'>>>(
    'store/level-cate',
  ),
  /** What any of them gives away. */
  coupons: get<{}, CouponRecord[]>('coupon/list'),
})

type MerchantPayment = QuickPayOrder & { mch_id: number }

/** Amounts that people pay a merchant without ordering goods. */
export const merchantCashierApi = coreApi('mch/v1/cashier', {
  preview: post<MerchantPayment, QuickPayPreview>('preview'),
  create: post<MerchantPayment, QuickPayTrade>('create'),
  close: post<{ trade_id: number }, null>('close'),
})

/** An order that its buyer collects from a merchant; `is_waiting` 0: it has been handed over. Not all malls say. */
export type MerchantPickup = WriteOffOrder & { is_waiting?: number }

export const merchantClerkApi = coreApi('mch/v1/clerk', {
  /** The order that waits behind a code, or, as a `NoPickup`, why there is none. */
  find: get<{ clerk_code: string; mch_id?: number | string }, { order_id: number; type?: number }>('find'),
  order: get<{ id: number }, MerchantPickup>('order'),
  writeOff: post<{ id: number }, null>('write-off'),
})
