import type { GoodsPickerQuery, GoodsRow } from '@/utils/api/records/goods'
import type { PageList } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const publishApi = coreApi('plugin/v1/default', {
  /** Goods for short videos, each with what its publisher earns. */
  videoGoods: get<GoodsPickerQuery, PageList<GoodsRow & { earned?: Amount }>>('video/index', {
    showLoading: true,
  }),
})
