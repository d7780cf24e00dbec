/*
 * Holds the calls of the circle distribution add-on: commission logs, goods to buy again, the
 * application and the member's info.
 */
import { coreApi } from '@/utils/server/addonApi'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type {
  CommissionList,
  CommissionRow,
  DistributionApplication,
  DistributionInfo,
} from '@/utils/api/records/promotion'
import { get, post } from '@/utils/server/contract'

export interface CircleCommissionRow extends CommissionRow {
  /** Empty when nothing has to be bought again. */
  repurchase_msg?: string
}

/**
 * The whole object is handed to the shared application page as its `calls`, so renaming `apply` or
 * `info` here can break that page.
 */
export const circleDistributionApi = coreApi('v1/promotion/circle-distribution', {
  logs: get<PageQuery & { list_type: CommissionList }, PageList<CircleCommissionRow>>('log-list'),
  /** What members buy again to keep their income. */
  repurchaseGoods: get<PageQuery, PageList<GoodsRow>>('goods-list'),
  apply: post<DistributionApplication, null>('apply'),
  info: get<{}, DistributionInfo>('info'),
})
