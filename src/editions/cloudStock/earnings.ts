import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { cloudStockApi } from './api'

/** What an agent has earned. */
export default defineLedger({
  title: '我的收益',
  info: cloudStockApi.index,
  infoFirst: true,
  gate: membersOnly,
  head: ({ agent_price, agent_frozen_price }) => ({
    main: { title: '已结算收益', value: agent_price ?? 0 },
    lines: [`待结算：${agent_frozen_price ?? 0}`],
  }),
})
