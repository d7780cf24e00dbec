import { defineSubAgents } from '@/modules/regionAgents/defineSubAgents'
import { agentLevels } from '@/modules/regionAgents/levels'
import { areaAgent } from './edition'

export default defineSubAgents({ ...areaAgent, list: areaAgent.calls.childrenList, levels: agentLevels })
