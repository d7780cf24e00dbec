import type { GoodsRow } from '@/utils/api/records/goods'
import { rowNumbers } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface MerchantGoodsQuery extends PageQuery {
  mch_id: number | string
  /** Of the merchant's own categories; 0: all. */
  cate_id: number
  keyword: string
}

/** A merchant's page and lists have entries in the endpoint table. */
export const merchantApi = coreApi('mch/v1', {
  goods: get<MerchantGoodsQuery, PageList<GoodsRow>>('goods/list', { numbers: rowNumbers }),
})
