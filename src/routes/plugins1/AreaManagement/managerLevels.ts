import { agentLevels } from '@/editions/regionAgents/levels'
import { AgentLevel } from '@/utils/api/records/regionAgent'

/** Regions are managed from the province down to the town. */
export const managerLevels = agentLevels.filter(
  ({ level }) => level !== AgentLevel.area && level !== AgentLevel.community,
)
