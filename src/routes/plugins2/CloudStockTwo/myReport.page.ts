import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { cloudStockTwoApi } from './api'

/** What an agent has earned by month. */
export default defineLedger({
  title: '我的报表',
  info: cloudStockTwoApi.index,
  infoFirst: true,
  gate: membersOnly,
  head: ({ agent_total_price }) => ({ main: { title: '总收益', value: agent_total_price || 0 } }),
  list: cloudStockTwoApi.report,
  limit: 10,
  key: ({ month }) => month,
  row: ({ month, agent_price, agent_frozen_price, agent_total_price }) => ({
    title: month,
    amount: signed('add', agent_total_price),
    lines: { 已结算: agent_price, 未结算: agent_frozen_price },
  }),
})
