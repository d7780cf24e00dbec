import type { AddressRecord } from '@/utils/api/records/account'
import type { OrderAddressInfo, Transaction } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const ShoppingType = { delivery: 1, pickup: 2 } as const

export interface ChainCity {
  id: number
  cityId: string
  cityName: string
}

/** Chains name the same thing differently. */
export interface ChainStore {
  brand: string
  storeCode: string
  name?: string
  storeName?: string
  address?: string
  storeAddress?: string
  starttime?: string
  endtime?: string
  /** Where both are missing. */
  businessHours?: string
  distancekm?: Amount
  lat?: Amount
  lng?: Amount
}

export interface ChainOrderLine {
  img?: string
  goodsImg?: string
  image?: string
  goods_name?: string
  goodsName?: string
  name?: string
  skuName?: string
  specText?: string
  memo?: string
  goods_price?: Amount
  num?: number
}

interface CardDeduction {
  deduct?: {
    /** Lines that tell what the shopping card pays. */
    buying_card?: { extra?: string[] }
  }
}

export const ChainOrderStatus = {
  closed: -1,
  unpaid: 0,
  /** The chain has still to take it. */
  paid: 1,
  making: 2,
  /** On its way, or waiting at the counter. */
  ready: 3,
  done: 4,
} as const

export interface ChainOrder {
  id: number
  order_no: string
  order_status: number
  order_status_text?: string
  /** In seconds since 1970. */
  created_at?: Amount
  remark?: string
  shopping_type: number
  storeCode?: string
  store?: Pick<ChainStore, 'storeName' | 'address' | 'lat' | 'lng' | 'starttime' | 'endtime'> & {
    brand?: string
  }
  address?: OrderAddressInfo | null
  /** Where the shopper was when they ordered. */
  latitude?: Amount
  longitude?: Amount
  /** To the store, in kilometres. */
  distance?: Amount
  /** Set once money was given back. */
  refund_desc?: string
  takeCode?: string
  /** What the code for the counter holds. */
  qrdata?: string
  /** Shows where the rider is: a page of the app or of the web. */
  courierLocationH5?: string
  detail?: ChainOrderLine[]
  total_num?: number
  goods_price?: Amount
  deliveryPrice?: Amount
  total_pay_price?: Amount
  marketing?: CardDeduction
}

export interface ChainRefund {
  order_no: string
  refund_money?: Amount
  refund_resone?: string
  detail?: ChainOrderLine[]
  marketing?: CardDeduction
}

interface StoreQuery {
  cityId: string
  brand: string
  keyword: string
  latitude?: Amount
  longitude?: Amount
}

interface OrderQuery extends PageQuery {
  shopping_type?: number
  status?: number
  /** Of the order's number. */
  keyword?: string
}

export const brandFoodApi = coreApi('brand-food/v1', {
  getConfig: get<{}, { desc?: string } | null>('food/get-config'),
  getAddressInfo: get<{ id: number | string }, AddressRecord | null>('food/get-address-info'),
  getCityCode: get<{ keyword: string; page?: number }, PageList<ChainCity>>('food/get-city-code'),
  getStoreList: get<StoreQuery, { list: ChainStore[] }>('food/get-store-list'),
  getOrderList: get<OrderQuery, PageList<ChainOrder>>('order/order-list'),
  getOrderDetail: get<{ id: number }, ChainOrder>('order/order-detail'),
  getRefundDetail: getRecord<{ order_id: number }, ChainRefund>('order/refund-detail'),
  /** A trade for an order that was left unpaid. */
  toPay: post<{ id: number }, Pick<Transaction, 'trade_no' | 'trade_id'>>('order/to-pay', {
    showLoading: true,
    once: false,
  }),
  /** What was paid is given back. */
  cancel: post<{ id: number }, null>('order/cancel', { showLoading: true }),
})

/** Nothing when there is none, or it is gone. */
export async function findAddress(id: number | string) {
  const address = await brandFoodApi.getAddressInfo({ id })
  return address?.id ? address : null
}
