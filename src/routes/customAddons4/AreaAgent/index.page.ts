import { defineAgentCentre } from '@/modules/regionAgents/defineAgentCentre'
import { areaAgent } from './edition'

export default defineAgentCentre(areaAgent)
