import { defineAgentApplication } from '@/modules/regionAgents/defineAgentApplication'
import { areaAgent } from './edition'

export default defineAgentApplication(areaAgent)
