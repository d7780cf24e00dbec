import { defineAgentCentre } from '@/editions/regionAgents/defineAgentCentre'
import { areaAgent } from './edition'

export default defineAgentCentre(areaAgent)
