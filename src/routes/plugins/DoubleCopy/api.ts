import { teamBonusCalls } from '@/modules/teamBonus/calls'
import { rowNumbers } from '@/utils/api/records/goods'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const doubleCopyApi = coreApi('double-copy/v1/default', {
  ...teamBonusCalls,
  /** Whose purchase makes somebody a member. */
  goods: get<PageQuery, PageList<GoodsRow>>('goods-list', { numbers: rowNumbers }),
})
