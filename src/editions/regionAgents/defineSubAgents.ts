import { defineLedger } from '@/modules/ledger/defineLedger'
import type { LevelCount, SubAgents, SubAgentsQuery } from '@/utils/api/records/regionAgent'
import type { CallOptions } from '@/utils/server/contract'
import type { AgentEdition } from './edition'

interface SubAgentsPage extends Pick<AgentEdition, 'mobile' | 'emptiesTabs'> {
  list(query: SubAgentsQuery, options?: CallOptions): Promise<SubAgents>
  /** Until the mall has told its own. */
  levels: readonly LevelCount[]
}

/** The agents below the regions that somebody holds, level by level. */
export function defineSubAgents({ list, levels, mobile = (text) => text, emptiesTabs }: SubAgentsPage) {
  const told = ({ area_agents }: Partial<SubAgents>) => area_agents ?? levels
  return defineLedger({
    title: '我的代理',
    head: (_, data: Partial<SubAgents>) => ({
      person: false as const,
      figures: told(data).map(({ name, counts }) => ({ title: name, value: counts ?? 0 })),
    }),
    tabs: (_, data: Partial<SubAgents>) => told(data).map(({ name, level }) => ({ name, query: { level } })),
    async list(query: SubAgentsQuery, options?: CallOptions) {
      const { area_agents, ...reply } = await list(query, options)
      // The page keeps what no later reply tells anew.
      return area_agents && (area_agents.length || emptiesTabs) ? { ...reply, area_agents } : reply
    },
    limit: 10,
    query: { level: levels[0]?.level },
    row: ({ user_id, user, address }) => ({
      person: { avatar_url: user?.avatar_url, nickname: user?.nickname, id: user_id },
      lines: { 手机号: mobile(String(user?.mobile ?? '')), 代理区域: address },
    }),
  })
}
