import type { GoodsRow } from '@/utils/api/records/goods'
import type { OrderRecord } from '@/utils/api/records/order'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface EntryCondition {
  /** What has to be bought before one may open a store. */
  text: string
  /** 1: the person meets it. */
  is_can_enter: number
  /** Orders that others get as long as the person has no store. */
  lose_count: number
}

type LostOrder = OrderRecord & { base_user?: { nickname: string; avatar_url: string } }

export const storeEntryApi = coreApi('store-entry-limit/v1/default', {
  condition: get<{}, EntryCondition>('index'),
  goods: get<PageQuery, PageList<GoodsRow>>('goods-list'),
  lostOrders: get<PageQuery, PageList<LostOrder> & { count: number }>('lose-order-list'),
})
