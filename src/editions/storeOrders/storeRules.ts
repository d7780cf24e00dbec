import { ShippingType } from '@/utils/api/records/order'
import type { OrderAddressInfo, OrderData, SubmitRequest } from '@/utils/api/records/checkout'
import { safeParseJSON } from '@/utils/values/data'
import type { BuildStore, FullRequest, StorePreview } from './api'

/** A store as replies, queries and answers have it; nothing for an empty one. */
export function readStore(store: unknown): BuildStore | undefined {
  const read = typeof store === 'string' ? safeParseJSON<BuildStore | null>(store, null) : store
  return read && typeof read === 'object' && 'id' in read && read.id ? (read as BuildStore) : undefined
}

const noPickup = '该门店暂不支持自提'
const noDelivery = '该门店暂不支持送货上门'

/** What a store doesn't offer an order that is to reach its shopper in this way. */
export function missingService(
  { self_mention, merchant_distribution }: BuildStore,
  way: number | undefined,
): string | undefined {
  if (way === ShippingType.pickup && self_mention === 0) return noPickup
  return way === ShippingType.local && merchant_distribution === 0 ? noDelivery : undefined
}

/** Below the name of the order's store: where it is, or what it lacks. */
export function storeNote(store: BuildStore, way: number | undefined) {
  const { self_mention, merchant_distribution } = store
  const isPlaced = self_mention !== 0 || (way === ShippingType.local && merchant_distribution !== 0)
  return { isPlaced, missing: isPlaced ? undefined : missingService(store, way) }
}

/** Why an order can't be made as it is. */
export function obstacle(
  { group_order_goods }: StorePreview,
  { shipping_type: way }: OrderData,
  store: BuildStore | undefined,
) {
  const goods = group_order_goods.flatMap(({ goods: lines = {} }) => Object.values(lines))
  if (!goods.some(({ status }) => status === 1)) return '商品不可购买'
  if (way === ShippingType.pickup) {
    if (!store) return '请选择门店'
    return store.self_mention === 0 ? '暂不支持自提' : undefined
  }
  return way === ShippingType.local && store?.disabled ? '超出配送范围' : undefined
}

/** The mall's checkout looks for the coupons' limits among the coupons. */
export function withCouponLimits({ marketing }: StorePreview): StorePreview['marketing'] {
  const { coupon, exchange_type_coupon_max_use_num } = marketing?.deduct ?? {}
  if (!coupon || !exchange_type_coupon_max_use_num) return marketing
  return {
    ...marketing,
    deduct: { ...marketing?.deduct, coupon: { exchange_type_coupon_max_use_num, ...coupon } },
  }
}

type Point = Pick<OrderData, 'latitude' | 'longitude'>

/** What an order says of store, address and place once another way of delivery is chosen. */
export function deliveryFields(
  way: number,
  store: BuildStore | undefined,
  here: Point | undefined,
): OrderData {
  const fields = { shipping_type: way }
  if (way === ShippingType.local)
    return {
      ...fields,
      store_id: store?.id,
      address_id: undefined,
      latitude: undefined,
      longitude: undefined,
    }
  return way === ShippingType.pickup
    ? { ...fields, latitude: here?.latitude, longitude: here?.longitude }
    : fields
}

/** The servers of these builds insist on what an order leaves open, too. */
export const fullRequest = ({ type, data }: SubmitRequest): FullRequest => ({
  type,
  data: {
    attr_ids: '',
    extra_info: {},
    ...data,
    store_id: data.store_id ?? '',
    address_id: data.address_id || '',
    latitude: data.latitude ?? '',
    longitude: data.longitude ?? '',
    is_use_score: data.is_use_score ?? false,
    remark: { 0: '', ...(data.remark as Record<string, string> | undefined) },
  },
})

/** Who takes the goods: what hasn't been typed is as the address says. */
export interface Contact {
  contact_name: string
  contact_phone: string
}

export function contactOf(typed: Partial<Contact>, address: OrderAddressInfo | undefined): Contact {
  return {
    contact_name: typed.contact_name ?? address?.name ?? '',
    contact_phone: typed.contact_phone ?? address?.mobile ?? '',
  }
}
