import { defineAgentRegions } from '@/editions/regionAgents/defineAgentRegions'
import { areaAgent } from './edition'

export default defineAgentRegions(areaAgent)
