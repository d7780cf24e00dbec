import type { DiyPage } from '@/utils/api/records/decoration'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type {
  FeaturedGoods,
  PlaceQuery,
  StoreCategoryLevel,
  StoreGoodsRecord,
  StoreInfo,
  StoreRecord,
} from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Somebody who works in a store. */
export interface StaffRow {
  id: number
  user_id: number
  name: string
  avatar?: string
  /** In km from the position that the call sent. */
  distance?: Amount
  store_service_rating?: Amount
  store_order_num?: number
}

interface FeaturedQuery extends PageQuery {
  longitude: Amount
  latitude: Amount
  /** 0: all. */
  cate_id?: number
  keyword?: string
}

export const storeHomeApi = coreApi('store/v1', {
  /** The page that the mall's staff compose for all stores together. */
  decoration: get<{}, DiyPage & { setting?: { near_shop_title?: string } }>('store/diy-info'),
  /** What the mall itself sells through a store. */
  platformGoods: get<PageQuery & { store_id: number | string; keyword: string }, PageList<StoreGoodsRecord>>(
    'store/platform-goods-list',
  ),
  /** What the stores near a place are known for. */
  featured: get<FeaturedQuery, PageList<FeaturedGoods>>('store/excellent-goods-list'),
  staff: get<PageQuery & { store_id: number | string; lat: Amount; lng: Amount }, PageList<StaffRow>>(
    'staff/index',
  ),
  /** The stores that the mall recommends. */
  excellentList: get<PlaceQuery, StoreRecord[]>('store/excellent-list', { numbers: ['sales_volume'] }),
  /** The store that a scanned code belongs to, and who shared it. */
  getCode: post<{ code: string }, { store_id: number | string; pid?: number | string }>('store/get-code'),
  /** A category of stores with what lies below it. */
  levelCate: get<PageQuery & { cate_id: number | string }, StoreCategoryLevel>('store/level-cate'),
  storeIndex: getRecord<{ store_id: number | string; latitude?: Amount; longitude?: Amount }, StoreInfo>(
    'store/store-index',
    { numbers: ['latitude', 'longitude', 'sales_volume'] },
  ),
})
