import { membersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { AgentHome } from '@/utils/api/records/cloudStock'
import type { Endpoint } from '@/utils/server/contract'

/** What an agent has earned. */
export const defineEarnings = (info: Endpoint<{}, AgentHome>) =>
  defineLedger({
    title: '我的收益',
    info,
    infoFirst: true,
    gate: membersOnly,
    head: ({ agent_price, agent_frozen_price }) => ({
      main: { title: '已结算收益', value: agent_price ?? 0 },
      lines: [`待结算：${agent_frozen_price ?? 0}`],
    }),
  })
