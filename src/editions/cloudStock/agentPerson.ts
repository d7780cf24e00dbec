import type { Person } from '@/modules/records/types'
import type { StockAgent } from '@/utils/api/records/cloudStock'

/** An agent at the head of a page, with the way to their own profile. */
export const agentPerson = (agent: Partial<StockAgent>): Person => ({
  avatar_url: agent.agent_avatar_url,
  nickname: agent.agent_nickname,
  id: agent.agent_user_id,
  marks: [agent.agent_level_name],
  opens: '/plugins/pages/settings/userInfo',
})
