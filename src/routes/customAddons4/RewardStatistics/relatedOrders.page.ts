import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { ListType, rewardStatisticsApi } from './api'
import { orderRecord } from './orderRecord'

export default withQuery({ rId: 0 }, ({ rId }) =>
  defineLedger({
    title: '关联订单',
    list: rewardStatisticsApi.getUnSettlementOrderList,
    query: { r_id: rId, list_type: ListType.orders },
    limit: 10,
    row: orderRecord,
  }),
)
