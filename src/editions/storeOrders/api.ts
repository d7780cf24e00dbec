import type { CreatedOrder, OrderPreview } from '@/utils/api/records/checkout'
import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** A store of a client build, as lists and prices tell of it. */
export interface BuildStore {
  id: number
  store_name: string
  logo_img?: string
  address?: string
  latitude?: Amount
  longitude?: Amount
  /** The same, as some shops name it. */
  lat?: Amount
  lng?: Amount
  /** From the place that the call names, in the build's own unit. */
  distance?: Amount
  /** 1: what is ordered can be collected there; 0: it can't. */
  self_mention?: number
  /** 1: it brings what is ordered; 0: it doesn't. */
  merchant_distribution?: number
  /** It can't be chosen; told with a price, the address lies beyond where it delivers. */
  disabled?: boolean | number
}

export interface StorePreview extends OrderPreview {
  /** The store that the price is for; empty, in one of several forms, when there is none. */
  store_info?: BuildStore | [] | null
  marketing?: OrderPreview['marketing'] & {
    /** How many coupons of one kind an order takes, by coupon id: told beside the coupons, not with them. */
    deduct?: { exchange_type_coupon_max_use_num?: Record<string, number> }
  }
}

/** An order with all its fields, which may be empty. */
export type FullRequest = { type: string; data: Record<string, unknown> }

/** The calls below a build's path by which goods of its stores are ordered. */
export const storeOrderApi = (build: string) =>
  coreApi(`${build}/v1/order`, {
    numbers: ['merchant_distribution', 'self_mention'],
    preview: post<FullRequest, StorePreview>('preview'),
    create: post<Record<string, unknown>, CreatedOrder>('create'),
  })

export type StoreOrderApi = ReturnType<typeof storeOrderApi>
