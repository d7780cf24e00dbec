import type { AccountTile } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { CommissionList, CommissionRow } from '@/utils/api/records/promotion'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface AgentInfo {
  avatar_url: string
  nickname: string
  user_id: number
  level_name: string
  /** What isn't settled, what is, and further amounts. */
  accountList: AccountTile[]
}

const calls = {
  info: get<{}, AgentInfo>('index'),
  commissions: get<PageQuery & { list_type: CommissionList }, PageList<CommissionRow>>('log-list'),
}

export interface AgentProgramme {
  title: string
  api: ReturnType<typeof coreApi<typeof calls>>
  /** The page that tells what its levels grant. */
  rights: string
}

const rightsOf = (type: string) => `/plugins/public/promotion/rights?type=${type}`

/** The programmes that pay agents, each with a server of its own. */
export const agentProgrammes = {
  agent: { title: '代理收益', api: coreApi('agent/v1/default', calls), rights: rightsOf('agent') },
  base: { title: '基础代理', api: coreApi('agent-base/v1/default', calls), rights: rightsOf('AgentBase') },
  dividend: {
    title: '代理分红',
    api: coreApi('agent-dividend/v1/default', calls),
    rights: rightsOf('AgentDividend'),
  },
  bonus: {
    title: '代理奖金',
    api: coreApi('agent-bonus/v1/default', calls),
    rights: '/plugins4/AgentBonus/rights',
  },
} satisfies Record<string, AgentProgramme>
