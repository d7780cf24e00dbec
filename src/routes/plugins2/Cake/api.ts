import type { Parcels } from '@/modules/orders/parcelApi'
import type { RefundList } from '@/modules/refunds/refundApi'
import type { GoodsRecord, GoodsRow, GoodsSort } from '@/utils/api/records/goods'
import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { RefundRecord } from '@/utils/api/records/refund'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** The ids of others' cities and brands are texts, such as "007". */
export interface CakeCity {
  third_city_id: string
  third_city_name: string
}

export interface CakeBrand {
  third_brand_id: string
  third_brand_name: string
  third_image_path: string
}

/** Cakes are sold where their brands deliver to. */
type InCity = Partial<Pick<CakeCity, 'third_city_id'>>

interface CakeQuery extends PageQuery, InCity {
  keyword?: string
  third_brand_id?: string
  min_price?: Amount
  max_price?: Amount
  sort_type?: GoodsSort
  /** With `sort_type` "price": true for the cheapest first. */
  sort_price?: boolean
}

export interface CakeGoods extends Omit<GoodsRecord, 'detail'> {
  goods_tag?: string[]
  desc?: string
  brand?: CakeBrand
  /** HTML. */
  detail_images?: string
  /** 1: there is a page that tells the places. */
  is_delivery_area?: number
  distribution_scope_info?: { description?: string }
}

interface DeliveryArea {
  district_name: string
  /** Which part of it, and from which amount on. */
  description?: string
}

export const cakeApi = coreApi('cake/v1', {
  numbers: ['reached'],
  texts: ['third_brand_id', 'third_city_id'],
  cities: get<PageQuery & { keyword?: string }, PageList<CakeCity>>('city/list'),
  brands: get<PageQuery & InCity, PageList<CakeBrand>>('brand/list'),
  list: get<CakeQuery, PageList<GoodsRow>>('goods/list'),
  detail: getRecord<{ goods_id: number } & InCity, CakeGoods>('goods/detail'),
  deliveryAreas: get<{ goods_id: number } & InCity & PageQuery, PageList<DeliveryArea>>(
    'goods/delivery-area',
  ),
  preview: post<SubmitRequest, OrderPreview>('order/preview'),
  create: post<SubmitRequest, CreatedOrder>('order/create'),
  order: get<{ order_id: number }, OrderRecord & OrderTexts>('order/detail'),
  express: post<{ order_id: number }, Parcels>('express/search', { texts: ['status'] }),
  refunds: get<PageQuery, RefundList>('refund/list'),
  refund: get<{ id?: number; order_detail_id?: number }, RefundRecord>('refund/detail'),
})
