import type { CartItem } from '@/utils/api/records/cart'
import { rowNumbers } from '@/utils/api/records/goods'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

type Line = Pick<CartItem, 'goods_id' | 'attr_id' | 'num'>

/** What purchasers buy. Their application and their cart have entries in the endpoint table. */
export const purchaseApi = coreApi('purchase/v1/default', {
  goods: get<PageQuery & { keyword?: string }, PageList<GoodsRow>>('goods-list', { numbers: rowNumbers }),
  updateCart: post<Line, null>('update-cart'),
  removeFromCart: post<{ list: Pick<Line, 'attr_id'>[] }, null>('del-cart'),
})
