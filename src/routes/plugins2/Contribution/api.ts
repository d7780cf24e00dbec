import type { ContributionAccount } from '@/utils/api/records/contribution'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const contributionApi = coreApi('contribution/v1/default', {
  goods: get<PageQuery, PageList<GoodsRow>>('goods-list'),
  index: get<{}, ContributionAccount>('index', { texts: ['contribution_nums'] }),
})
