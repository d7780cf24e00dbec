import type { BuildStore } from '@/editions/storeOrders/api'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList } from '@/utils/api/records/page'
import type { PlaceQuery, ShopNotice, StoreGoodsQuery, StoreScoreDeduction } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface Picture {
  pic_url: string
}

/** An O2O store with all that its own pages show. */
export interface DravikStoreRecord extends BuildStore {
  shop_mobile?: number | string
  /** 1: it answers online. */
  customer?: { is_customer?: number }
  /** Stars, up to 5. */
  praise?: Amount
  sales_volume?: Amount
  /** Set: it brings what is ordered, for this fee. */
  freight_type?: { merchant_distribution?: number }
  distribution_fee?: Amount
  coupon_list?: CouponRecord[]
  store_score_deduction?: StoreScoreDeduction[]
  notice_list?: ShopNotice[]
  /** Set: it rests. */
  store_status?: boolean | number
  business_time_start?: string
  business_time_end?: string
  store_desc?: string
  introduce?: Picture[]
  /** The server spells it so. */
  bannar_pic?: Picture[]
  license_img?: string
}

/** A goods of a store; `num` counts what of it lies in the shopper's cart. */
export interface DravikGoodsEntry {
  good: Pick<GoodsRow, 'id' | 'goods_name' | 'cover_pic' | 'price' | 'original_price' | 'num'>
}

export const o2oHomeApi = coreApi('dravik/v1', {
  numbers: ['merchant_distribution', 'self_mention'],
  store: getRecord<{ store_id: number } & Partial<PlaceQuery>, DravikStoreRecord>('store/get-store-detail'),
  /** By the mall's categories. */
  goods: get<StoreGoodsQuery, PageList<DravikGoodsEntry>>('goods/cate-goods-list'),
})
