import { defineSubAgents } from '@/editions/regionAgents/defineSubAgents'
import { agentLevels } from '@/editions/regionAgents/levels'
import { areaAgent } from './edition'

export default defineSubAgents({ ...areaAgent, list: areaAgent.calls.childrenList, levels: agentLevels })
