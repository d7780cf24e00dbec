import type { CreatedOrder, OrderAddressInfo, Transaction } from '@/utils/api/records/checkout'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { ChainOrder, ChainOrderLine, ChainStore } from '../api'
import type { ChainGoods } from './chainGoods'
import type { ExtraEntry } from './chains'

type Id = number | string

/** A goods of a menu or a search. Chains name the same thing differently. */
export interface MenuGoods {
  id?: Id
  productId?: Id
  goods_id?: Id
  linkId?: Id
  productCode?: Id
  name?: string
  title?: string
  nameCn?: string
  productName?: string
  goods_price?: Amount
  price?: Amount
  amount?: Amount
  /** Before it was reduced. */
  initialPrice?: Amount
  image?: string
  img?: string
  productImage?: string
  defaultPicUrl?: string
  defaultSquarePicUrl?: string
  imageUrl?: string
  defaultImage?: string
  skuCode?: string
  defaultSkuId?: string
  skuName?: string
  /** 0: there is nothing to choose of it. */
  have_sku?: number
  /** 1: it can be made as one likes. */
  hasCustomization?: number
  /** What it is chosen by. */
  skuAttributeReList?: unknown[]
}

export interface MenuEntry {
  name?: string
  categoryName?: string
  topName?: string
  items?: MenuGoods[]
  subMenu?: { items?: MenuGoods[] }[]
}

interface StoreMenu extends Omit<ChainStore, 'brand' | 'storeCode' | 'distancekm' | 'lat' | 'lng'> {
  storeCode?: string
  /** In kilometres. */
  distance?: Amount
  menu?: MenuEntry[]
}

interface StoreQuery {
  brand: string
  storeCode: string
  latitude: number | string
  longitude: number | string
}

/** A line of an order, as its chain wants it. */
export interface BrandOrderGoods {
  goods_id: Id
  skuNo: string
  num: number
  extra: ExtraEntry[]
}

export interface BrandOrderQuery {
  /** 1: it is brought; 2: it is fetched at the store. */
  shopping_type: Id
  cityId: Id
  address_id: Id
  brand: string
  storeCode: string
  is_use_buying_card: 0 | 1
  remark: string
  goods: BrandOrderGoods[]
  longitude: string
  latitude: string
}

interface PickupStore {
  name: string
  address: string
  latitude?: Amount
  longitude?: Amount
}

export interface BrandOrderPreview extends Pick<ChainOrder, 'goods_price' | 'deliveryPrice' | 'marketing'> {
  /** Where it is brought, or the store where it is fetched. */
  address_info?: OrderAddressInfo | PickupStore | null
  goods?: ChainOrderLine[]
  total_pay_price: Amount
}

export interface CreatedBrandOrder extends Pick<CreatedOrder, 'surplus_second' | 'pay_success_page'> {
  transaction: Pick<Transaction, 'trade_no' | 'trade_id'>
}

export const brandMenuApi = coreApi('brand-food/v1', {
  numbers: ['hasCustomization', 'have_sku', 'maxCount'],
  /** Chains know their options by them, and may tell 3 from "3". */
  asSent: ['code', 'linkId', 'skuId', 'skuSaleAttrSeq', 'specValueId', 'systemId', 'valueId'],
  getStoreMenu: get<StoreQuery & { shopping_type: Id; addressId: Id }, StoreMenu>('food/get-store-menu'),
  searchGoods: get<StoreQuery & { keyword: string; page: 1 }, MenuGoods[] | null>('food/search-goods'),
  getGoodsDetail: getRecord<{ brand: string; storeCode: string; goods_id: Id }, ChainGoods>(
    'food/get-goods-detail',
  ),
  preview: post<BrandOrderQuery, BrandOrderPreview>('order/preview'),
  create: post<BrandOrderQuery, CreatedBrandOrder>('order/create'),
})
