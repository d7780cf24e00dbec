import { mallApi } from '@/utils/api'
import type { CreatedOrder, OrderPreview, PreviewGoods, SubmitRequest } from '@/utils/api/records/checkout'
import { coreApi } from '@/utils/server/addonApi'
import { post, type Endpoint } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** How far a booked service has come. */
export const ServiceStatus = {
  unpaid: 0,
  /** Nobody is booked yet. */
  paid: 1,
  booked: 2,
  /** Its shopper has yet to say that all is well. */
  served: 3,
  accepted: 4,
  cancelled: -4,
} as const

/** 1: at the shopper's, 2: at the store. */
export const ServiceWay = { home: 1, store: 2 } as const

/** Where somebody serves. */
export interface ServicePlace {
  address?: string
  store_address?: string
  /** In metres. */
  distance?: Amount
  latitude?: Amount
  longitude?: Amount
}

/** A store's own service tells with its price where the store is. */
export interface ServicePreview extends OrderPreview, ServicePlace {
  group_order_goods: (Omit<OrderPreview['group_order_goods'][number], 'goods'> & {
    /** By goods id; `reserve_type` 1: time and provider are booked with the order. */
    goods: Record<string, PreviewGoods & { reserve?: { reserve_type: number } }>
  })[]
  /** Who serves. */
  tech?: {
    name: string
    avatar?: string
    /** 1: male, 2: female. */
    gender?: number | ''
    age?: number
    store?: ServicePlace & { logo_img?: string; store_name: string }
  }
  /** Where the mall's own people serve who aren't asked home. */
  service_address?: ServicePlace
}

/** A booked service is priced with `type` "reserve_now". */
const preview = post<SubmitRequest, ServicePreview>('preview')

/** Stores also number the order as a whole. */
type MadeOrder = CreatedOrder & { main_order_id?: number }
const createAtMall: Endpoint<Record<string, unknown>, MadeOrder> = mallApi.order.create

/** Services of the mall and those of its stores are priced and ordered at servers of their own. */
export const serviceOrderApi = {
  mall: { ...coreApi('v1/order/order', { preview }), create: createAtMall },
  store: coreApi('store/v1/order', { preview, create: post<Record<string, unknown>, MadeOrder>('create') }),
}
