/*
 * Describes a flash sale's row and the one call that pages through the sales of a given state.
 */
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface SeckillItem {
  id: number
  /**
   * May be missing; the list page then takes `id` for the goods.
   */
  goods_id?: number
  activity_id?: number
  title: string
  cover_pic: string
  /** The lowest. */
  price: Amount
  /**
   * The price outside the sale, which the list page shows as the list price.
   */
  goods_original_price: Amount
  /** 0 to 1. */
  sale_percent: number
  sale_nums: number
  /** When the sale ends. */
  lastday: string | number
}

export const seckillApi = coreApi('seckill/v1/default', {
  numbers: ['sale_percent'],
  /** `status` is a `SaleState`. */
  list: get<PageQuery & { status: number }, PageList<SeckillItem>>('list'),
})
