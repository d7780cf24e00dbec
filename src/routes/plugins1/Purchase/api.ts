import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What purchasers buy. Their application has entries in the endpoint table. */
export const purchaseApi = coreApi('purchase/v1/default', {
  goods: get<PageQuery & { keyword?: string }, PageList<GoodsRow>>('goods-list'),
})
