import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { loveMallApiMap } from './api'

/** The kinds of agency; with `reapply` their form is open to who was refused. */
export default withQuery({ reapply: 0 }, ({ reapply }) =>
  defineLedger({
    title: '申请代理',
    list: () => loveMallApiMap.agentKinds(),
    unpaged: true,
    emptyText: '暂无可申请的代理',
    row: ({ id, diy_name }) => ({
      title: diy_name,
      opens: formatAddress({
        route: './apply-agent',
        query: { id, diy_name, ...(reapply === 1 && { again: 1 }) },
      }),
    }),
  }),
)
