import type { CreatedOrder, OrderPreview, SubmitRequest } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface DeclarationGoods {
  id: number
  cover_pic: string
  goods_name: string
  price: Amount
}

/** Every order names one of each. */
export const ProviderType = { manage: 1, sale: 2 } as const
export type ProviderType = (typeof ProviderType)[keyof typeof ProviderType]

export interface ServiceProvider {
  id: number
  username?: string
  mobile?: string
  avatar_url?: string
}

export interface FoundProvider {
  user: ServiceProvider
  /** HTML: the provider's introduction. */
  user_desc?: string
}

/**
 * Orders name their providers as `manage_id` and `sale_id`: 0 for "not chosen yet". The preview has the records of those
 * whom the buyer belongs to, and may have those who were chosen, without an `id` where there is none.
 */
export interface DeclarationPreview extends OrderPreview {
  manage_info?: Partial<ServiceProvider> | null
  sale_info?: Partial<ServiceProvider> | null
  /** 1: the buyer belongs to that provider and can't choose another. */
  is_bind_manage?: number
  is_bind_sale?: number
}

export const declarationApi = coreApi('super-order/v1', {
  goods: get<PageQuery, PageList<DeclarationGoods>>('goods/list'),
  /** By ID or mobile. An empty list: nobody. */
  findProvider: get<{ keyword: string; type: ProviderType }, FoundProvider | [] | null>('service/search'),
  preview: post<SubmitRequest, DeclarationPreview>('order/preview'),
  create: post<SubmitRequest, CreatedOrder>('order/create'),
})

/** Missing once the mall has deleted them. */
interface SoldGoods {
  cover_pic: string
  goods_name: string
}

export interface DeclarationOrder {
  id: number
  order_no: string
  /** `SendStatus`; `send_text` is its text. */
  send_status: number
  send_text: string
  details?: { goods?: SoldGoods; num: number }[]
  region_name?: string
  address?: string
  name?: string
  mobile?: string
  created_at: string
  /** Who ships the order. */
  shippingUser?: { nickname: string }
  remark?: string
  seller_remark?: string
  isDeliveryLog: boolean
  isEditRemark: boolean
  isSign: boolean
  isShipping: boolean
  isEditAddress: boolean
}

export const SendStatus = { waiting: 0, shipped: 1, received: 2, partlyShipped: 3 } as const

export interface DeclarationOrdersQuery extends PageQuery {
  status: 'all' | 'wait' | 'shipping' | 'sign'
  /** "send": those that the member has to ship; empty: those they bought. */
  type: '' | 'send'
  keyword?: string
}

export interface WaitingGoods {
  goods_id: number
  goods?: SoldGoods
  /** How many still have to be shipped. */
  shipped_num: number
}

interface ShippingOrder {
  order: Pick<DeclarationOrder, 'order_no' | 'region_name' | 'address' | 'name' | 'mobile'> & {
    details: WaitingGoods[]
  }
  /** The carriers. */
  express_list?: { id: number; name: string }[]
}

/** A parcel, which may hold only a part of the order. */
export interface ShipmentRequest {
  id: number
  express_id: number
  express_no: string
  /** Every line of the order, also those with nothing in this parcel. */
  goods_data: { goods_id: number; num: number }[]
}

export const superOrderApi = coreApi('super-order/v1/order', {
  list: get<DeclarationOrdersQuery, PageList<DeclarationOrder> & { need_shipping_count: number }>('list'),
  confirm: post<{ order_id: number }, null>('confirm'),
  editRemark: post<{ id: number; remark: string }, null>('edit-remark'),
  waiting: getRecord<{ id: number }, ShippingOrder>('get-shipping-order'),
  ship: post<ShipmentRequest, null>('shipping'),
})
