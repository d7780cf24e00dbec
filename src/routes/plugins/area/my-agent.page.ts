import { defineSubAgents } from '@/modules/regionAgents/defineSubAgents'
import { agentLevels } from '@/modules/regionAgents/levels'
import { area } from './edition'

export default defineSubAgents({ ...area, list: area.calls.childrenList, levels: agentLevels })
