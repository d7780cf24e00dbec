import type { BuildStore } from '@/editions/storeOrders/api'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** The O2O stores. */
export const o2oStoreApi = coreApi('dravik/v1/store', {
  numbers: ['merchant_distribution', 'self_mention'],
  /** The nearest first; how far they are in kilometres. */
  list: get<PageQuery & PlaceQuery, PageList<BuildStore>>('get-store-list'),
})
