import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import type { AgentEdition } from './edition'

/** The agencies that somebody holds. */
export const defineAgencies = ({ calls }: AgentEdition) =>
  defineLedger({
    title: '代理身份',
    list: calls.identityList,
    limit: 10,
    row: ({ level, address, created_at }, { level_map }) => ({
      lines: { 代理身份: level_map?.[level] ?? '', 区域: address, 时间: handleTime(created_at) },
    }),
  })
