import { defineLedger } from '@/modules/ledger/defineLedger'
import { withQuery } from '@/utils/page/withQuery'
import { commissionLog } from './commissionLog'

/** What one shop or agent has brought. */
export default withQuery({ type: '', store_id: 0, agent_id: 0 }, (branch) =>
  defineLedger({ title: '收益明细', ...commissionLog(branch, branch.type === 'agent') }),
)
