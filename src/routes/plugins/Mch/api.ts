import type { ToldCategory } from '@/modules/categoryMenu/types'
import type { WriteOffOrder } from '@/modules/writeOff/api'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { DiyPage } from '@/utils/api/records/decoration'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { QuickPayOrder, QuickPayPreview, QuickPayTrade } from '@/utils/api/records/quickPay'
import type { MerchantRecruitment, ShopApplication } from '@/utils/api/records/recruitment'
import type {
  FeaturedGoods,
  PlaceQuery,
  ShopCategory,
  ShopGoods,
  ShopNotice,
  StoreCategoryLevel,
} from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A merchant of the mall with all that their own page shows. */
export interface MerchantInfo {
  store_name: string
  logo_img: string
  /** The head's picture. */
  store_background?: string
  /** Of five. */
  praise?: Amount
  /** How much they have sold. */
  sales_volume?: Amount
  store_desc?: string
  notice_list?: ShopNotice[]
  /** Of their goods, in one level. */
  mch_goods_cate_list?: ShopCategory[]
  /** 2: the goods also stand beside their categories. */
  store_style?: number
}

/** A merchant as lists show them. */
export interface MerchantRow {
  id: number
  store_name: string
  logo_img?: string
  /** Of five. */
  praise?: Amount
  sales_volume?: Amount
}

/** All merchants unless narrowed down. */
export interface MerchantsQuery extends PageQuery {
  cate_id?: number | string
  keyword?: string
  longitude?: Amount
  latitude?: Amount
}

/** What has been handed over at a merchant's counter. */
export interface MerchantPickups extends OrderTexts {
  list: (OrderRecord & { order_id: number })[]
}

interface MerchantGoodsQuery extends PageQuery {
  /** 0: what all of them sell. */
  mch_id: number | string
  /** Of the merchant's own categories; 0: all. */
  cate_id: number
  keyword: string
}

export const merchantApi = coreApi('mch/v1', {
  goods: get<MerchantGoodsQuery, PageList<ShopGoods>>('goods/list'),
  /** Of the goods that all merchants sell. */
  categoryTree: get<{}, ToldCategory[]>('goods/cate-tree'),
  /** What the merchants near a place are known for. */
  featured: get<PageQuery & PlaceQuery, PageList<FeaturedGoods & { mch_id: number }>>('goods/excellent-list'),
  /** A category of merchants, with those below it. */
  category: get<{ cate_id: number | string }, Partial<Pick<StoreCategoryLevel, 'cate_info' | 'list'>>>(
    'store/level-cate',
  ),
  /** What one of them gives away, or any. */
  coupons: get<{ mch_id?: number | string }, CouponRecord[]>('coupon/list'),
  diyInfo: get<{}, DiyPage>('store/diy-info'),
  enterApply: post<ShopApplication, null>('store/enter-apply'),
  historyList: get<{ mch_id?: number | string }, MerchantPickups>('store/history-list', {
    texts: ['latitude', 'longitude'],
  }),
  storeDetail: getRecord<{ mch_id: number | string }, MerchantInfo>('store/store-detail'),
  storeList: get<MerchantsQuery, PageList<MerchantRow>>('store/store-list'),
  storeRecruit: get<{}, MerchantRecruitment>('store/store-recruit', {
    numbers: ['mode', 'upload_license_image'],
    texts: ['latitude', 'longitude'],
  }),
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
  find: get<{ clerk_code: string; mch_id?: number | string }, { order_id: number; type?: number } | null>(
    'find',
  ),
  order: get<{ id: number }, MerchantPickup>('order'),
  writeOff: post<{ id: number }, null>('write-off'),
})
