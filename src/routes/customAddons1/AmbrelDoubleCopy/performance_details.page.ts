import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { ambrelApi } from './api'
import { orderLines } from './markets'

export default withQuery({ user_id: 0 }, ({ user_id }) =>
  defineLedger({
    title: '业绩明细',
    filters: [{ kind: 'month', query: (month) => ({ month }) }],
    list: ambrelApi.achievements,
    query: { user_id },
    limit: 10,
    row: ({ buyuser, created_at = '', ...order }) => ({
      person: personOf(buyuser),
      time: `下单时间: ${created_at}`,
      lines: orderLines(order),
    }),
  }),
)
