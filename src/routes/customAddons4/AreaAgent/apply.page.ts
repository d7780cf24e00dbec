import { defineAgentApplication } from '@/editions/regionAgents/defineAgentApplication'
import { areaAgent } from './edition'

export default defineAgentApplication(areaAgent)
