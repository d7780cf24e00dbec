import { defineSubAgents } from '@/editions/regionAgents/defineSubAgents'
import { agentLevels } from '@/editions/regionAgents/levels'
import { area } from './edition'

export default defineSubAgents({ ...area, list: area.calls.childrenList, levels: agentLevels })
