import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get, getRecord, post } from '@/utils/server/contract'
import { storeAdmin } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

/** One of the store's own goods as its staff see it. */
export interface StoreAdminGoodsRow {
  id: number
  goods_name: string
  cover_pic: string
  /** How it stands, in the server's words. */
  status_text: string
  price: Amount
  original_price: Amount
  sales_num: number
  stock: number
  is_on_sale: number
  /** 1: the mall has approved it. */
  check_status: number
  is_recommend: number
}

export interface GoodsForm {
  /** 0: a new one. */
  id: number
  goods_name: string
  is_virtual: number
  /** Ids of its category and of those above it, the topmost first. */
  cats: number[]
  price: string
  original_price: string
  cost_price: string
  stock: string
  cover_pic: string
  /** Further pictures; the server spells it so. */
  bannar_pic: string[]
}

export interface GoodsCategory {
  id: number
  name: string
  children?: GoodsCategory[]
}

export const storeGoodsApi = storeAdmin.api('store/v2/goods', {
  numbers: ['cats'],
  list: get<PageQuery & { keyword?: string }, PageList<StoreAdminGoodsRow>>('list'),
  recommend: post<{ id: number; is_recommend: number }, null>('recommend', { once: false }),
  putOnSale: post<{ id: number; is_on_sale: number }, null>('on-sale', { once: false }),
  detail: getRecord<{ id: number }, GoodsForm>('detail', { texts: ['stock'] }),
  categories: get<{}, GoodsCategory[]>('categories'),
  /** What isn't sent stays as it is. */
  save: post<Partial<GoodsForm> & { id: number }, null>('save'),
})
