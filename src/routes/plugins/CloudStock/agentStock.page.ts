import { agentPerson } from '@/editions/cloudStock/agentPerson'
import { stockAgentApi } from '@/editions/cloudStock/agentApi'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountFigure } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'

/** What the agents below hold. */
export default defineLedger({
  title: '代理库存',
  info: stockAgentApi.stockSummary,
  head: ({ account = [], ...agent }) => ({
    person: agentPerson(agent),
    figures: account.map(accountFigure),
  }),
  list: stockAgentApi.stocks,
  limit: 10,
  row: ({ user, level_name, total_stock_num }) => ({
    person: { ...user, nickname: user?.nickname || '-', id: user?.id || '-', marks: [level_name] },
    lines: { 总库存数量: total_stock_num },
    opens: user?.id ? formatAddress({ route: './agentStockDetail', query: { user_id: user.id } }) : undefined,
  }),
})
