import { personOf } from '@/modules/records/recordParts'
import { safeParseJSON } from '@/utils/values/data'
import type { AgentCentreData } from './api'

/** The centre's head on the pages behind it, which get the provider in their address. */
export function headOf(userData: string, marks: (agent: AgentCentreData) => string[] = () => []) {
  const agent = safeParseJSON<AgentCentreData>(userData)
  return () => ({ person: agent?.id ? personOf(agent, ...marks(agent)) : undefined })
}
