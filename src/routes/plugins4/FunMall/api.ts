/*
 * Declares the fun mall's requests: its categories, and its goods page by page, which `cate_id`
 * can narrow to one category.
 */
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { GoodsRow } from '@/utils/api/records/goods'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface FunCategory {
  id: number
  name: string
  pic_url?: string
}

export const funMallApi = coreApi('fun-mall/v1', {
  categories: get<{}, { list: FunCategory[] }>('goods/category'),
  goods: get<PageQuery & { cate_id?: number | string }, PageList<GoodsRow>>('goods/list', {
    showLoading: true,
  }),
})
