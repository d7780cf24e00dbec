import type { Amount } from '@/utils/values/money'
import { coreApi } from '../server/addonApi'
import { get, post } from '../server/contract'
import type { CartGroup, CartPieces } from './records/cart'
import type { PageList, PageQuery } from './records/page'
import type { PlaceQuery } from './records/store'

/** A small shop of the neighbourhood. */
export interface PelindorShop {
  id: number
  store_name: string
  address?: string
  /** Where it is, under either name; some shops don't say. */
  latitude?: Amount
  longitude?: Amount
  lat?: Amount
  lng?: Amount
  /** In metres from the position that the call sent. */
  distance?: Amount
  logo_img?: string
  /** 1: what is bought can be picked up there. */
  self_mention?: number
  /** 1: the address is too far away for it. */
  disabled?: number
}

export interface PelindorShopGoods {
  goods_id: number
  store_id: number
  /** What an order of it brings for the buyer's pension. */
  pension_price: Amount
  good: {
    id: number
    goods_name: string
    cover_pic: string
    price: Amount
    original_price?: Amount
  }
}

export const localShopApi = coreApi('pelindor/v1', {
  numbers: ['self_mention'],
  /** The nearest first. */
  list: get<PageQuery & PlaceQuery & { keyword?: string }, PageList<PelindorShop>>('store/get-store-list'),
  detail: get<PlaceQuery & { store_id: number }, PelindorShop>('store/get-store-detail'),
  /** `cate_id`: of the mall's categories; 0 for all. */
  goods: get<PageQuery & { cate_id: number; store_id: number; keyword: string }, PageList<PelindorShopGoods>>(
    'goods/cate-goods-list',
  ),
  /** Where the middle of a city is. */
  cityPoint: get<{ city_name: string }, { lat: number; lng: number }>('default/get-city-lng'),
})

/** Their cart, which is none of the mall's. */
export const localCartApi = coreApi('pelindor/v1/cart', {
  /** Of one shop, or of all. */
  list: get<{ store_id?: number | string }, CartGroup[]>('index'),
  add: post<CartPieces & { store_id: number }, null>('add'),
  update: post<CartPieces & { store_id: number }, null>('update'),
  remove: post<{ list: { store_id: number; attr_id: number }[] }, null>('del'),
})
