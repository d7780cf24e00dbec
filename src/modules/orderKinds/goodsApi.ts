import { coreApi } from '@/utils/server/addonApi'
import type { GoodsDetailQuery, GoodsRecord } from '@/utils/api/records/goods'
import { get } from '@/utils/server/contract'

/** Goods of add-ons that are shown on the mall's own goods page. */
export const addonGoodsApi = coreApi('', {
  funMallDetail: get<GoodsDetailQuery, GoodsRecord>('fun-mall/v1/goods/detail'),
})
