import type { BargainOrderRow } from '@/utils/api/records/bargain'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export const ownBargainsApi = coreApi('bargain/v1/default', {
  bargainList: get<PageQuery & { order_status: number }, PageList<BargainOrderRow>>('bargain-list', {
    numbers: ['reset_price'],
  }),
})
