import type { OrderRecord, OrderTexts } from '@/utils/api/records/order'
import type { GoodsRecord, GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** Goods that bring a card to who buys them. */
export interface CardGoods extends GoodsRecord {
  labels_list?: { title: string; label_text_color?: string; label_border_color?: string }[] | null
  service_list?: string[] | null
}

export const cardGoodsApi = addonApi('card-coupons/v1', {
  list: get<PageQuery & { keyword?: string }, PageList<GoodsRow>>('goods/list'),
  detail: get<{ goods_id: number }, CardGoods>('goods/detail'),
  order: get<{ order_id: number }, OrderRecord & OrderTexts>('order/detail'),
})
