import type { Amount } from '@/utils/values/money'
import type { PageQuery } from './page'

/** A physical store as lists show it. */
export interface StoreRecord {
  id: number
  store_name: string
  logo_img: string
  address: string
  /** In km from the position that the call sent. */
  distance: Amount
  /** Pictures of the store; the server spells it so. */
  bannar_pic: { pic_url: string }[]
  /** Stars, up to 5. */
  praise?: Amount
  sales_volume?: number
}

/** Empty: the server's own order. */
export type StoreSort = '' | 'sales_volume' | 'distance' | 'praise'

export interface StoreListQuery extends PageQuery {
  cate_id: number | string
  longitude: number | string
  latitude: number | string
  keyword?: string
  sort?: StoreSort
}
