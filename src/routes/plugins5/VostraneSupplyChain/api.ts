import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Recharges go to an account that the buyer names. */
export const ProductType = { recharge: 1, quantity: 2 } as const

export interface SupplyGoods {
  id: number
  goods_name: string
  cover_pic: string
  price: Amount
  /** 0 or missing: sold out. */
  stock?: number
  /** `ProductType`. */
  product_type: number
  /** The least that is sold at once of goods that are bought in a quantity. */
  min_buy_qty?: number
  /** JSON text: a list of `{src}`. */
  gallery: string
  skus?: { id: number }[]
}

/** What is ordered; 0 for goods without specifications. */
export interface SupplyLine {
  sku_id: number
  num: number
}

export type SupplyTrade = Pick<PayOrder, 'trade_no' | 'trade_id'>

interface PhoneOption {
  /** The specification that is ordered. */
  sku_id: number
  /** What arrives on the phone, in yuan. */
  display_price: Amount
  /** What it costs, where that differs. */
  price?: Amount
}

interface SupplyCategory {
  id: number
  name: string
  icon?: string
  child?: { id: number; name: string }[]
}

/** A goods in the catalogue. */
export interface SupplyRow extends Pick<
  GoodsRow,
  'cover_pic' | 'goods_name' | 'price' | 'original_price' | 'sales_num' | 'max_income'
> {
  goods_id?: number
  /** In its place. */
  id?: number
}

export type SupplySort = 'price' | 'sales'

interface SupplyGoodsQuery extends PageQuery {
  keyword?: string
  /** A category, or one below it. */
  cate_id?: number
  product_type?: number
  sort_type?: SupplySort
  sort?: 'asc' | 'desc'
}

export const SupplyStatus = { unpaid: 0, delivering: 1, completed: 4, closed: -4 } as const

/** Its goods come as card numbers with their secrets. */
export const cardOrder = 2

export interface SupplyOrder {
  id: number
  order_no: string
  /** `SupplyStatus`. */
  order_status: number
  order_type: number
  status_txt?: string
  status_tips?: string
  recharge_account?: string
  image_url: string
  title: string
  /** The face value. */
  display_price?: Amount
  price: Amount
  num: number
  attr?: string
  /** What the order comes to, unless that is `price` times `num`. */
  pay_money?: Amount
  created_at?: string
  pay_time?: string
  finish_time?: string
  remark?: string
}

export interface CardSecret {
  res_card_number?: string
  res_card_pwd: string
}

/** Recharges, cards and memberships of a supplier, whose orders are kept apart from the mall's. */
export const supplyApi = coreApi('vostrane-supply-chain/v1', {
  numbers: ['completed', 'delivering', 'min_buy_qty', 'unpaid'],
  goods: getRecord<{ id: number }, SupplyGoods>('goods/detail', { showLoading: true }),
  categories: get<{}, SupplyCategory[]>('goods/category'),
  list: get<SupplyGoodsQuery, PageList<SupplyRow>>('goods/list'),
  /** What a phone can be recharged with. */
  phoneOptions: get<{}, PhoneOption[]>('goods/phone-recharge'),

  /** Whether the supplier can deliver that now. */
  confirm: post<SupplyLine, { result: boolean }>('order/confirm', {
    once: false,
    showLoading: true,
    numbers: ['result'],
  }),
  create: post<
    SupplyLine & { recharge_account?: string },
    { order_id: number; surplus_second: number; transaction: SupplyTrade }
  >('order/create', { showLoading: true }),
  orders: get<PageQuery & { order_status?: number; keyword?: string }, PageList<SupplyOrder>>('order/list'),
  order: getRecord<{ order_id: number }, SupplyOrder>('order/detail'),
  /** How many orders are in each state that is still of interest. */
  counts: get<{}, { unpaid: number; delivering: number; completed: number }>('order/count'),
  cancel: post<{ order_id: number }, null>('order/cancel', { showLoading: true }),
  /** A trade for an order that was left unpaid. */
  trade: post<{ order_id: number }, SupplyTrade>('order/pay', { showLoading: true, once: false }),
  cards: get<{ order_id: number }, CardSecret[]>('order/card-secret', { showLoading: true }),
})
