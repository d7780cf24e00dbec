import type { CreatedOrder, OrderAddressInfo } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface GiftPackage {
  id: number
  name: string
  /** What has to be bought for it, in yuan. */
  price: Amount
  /** 0: it has no picture of its own. */
  pic_type: number
  pic: string
}

/** How many pieces are sent out, and how many stay in the buyer's cloud warehouse. */
export interface Pieces {
  self_pickup_num: number
  cloud_warehouse_num: number
}

export interface PackageGoods {
  goods_id: number
  goods_name: string
  cover_pic: string
  price: Amount
  stock?: number
}

export interface PackageOrder {
  price_difference_gift_package_id: number
  goods_ids: ({ goods_id: number } & Pieces)[]
}

interface PackagePreview {
  is_show_address: boolean | number
  address_info?: OrderAddressInfo | [] | null
  list?: (Omit<PackageGoods, 'stock' | 'goods_id'> & Partial<Pieces> & { goods_id?: number })[]
  shipping_fee: Amount
  pay_money: Amount
}

interface PackagePurchase extends PackageOrder {
  address_id: number
  remark: string
  receiver_name: string
  receiver_mobile: string
}

const path = (call: string) => `price-difference-gift-package-${call}`

export const giftPackageApi = coreApi('cloud-stock/v1/default', {
  packages: get<PageQuery, PageList<GiftPackage>>(path('list')),
  /** What a package can be made up of. */
  goods: getRecord<{ id: number }, { price: Amount; list: PackageGoods[] }>(path('goods')),
  preview: post<PackageOrder & { address_id?: number }, PackagePreview>(path('order-preview')),
  create: post<PackagePurchase, CreatedOrder>(path('order-create')),
})
