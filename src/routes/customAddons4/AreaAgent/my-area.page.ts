import { defineAgentRegions } from '@/modules/regionAgents/defineAgentRegions'
import { areaAgent } from './edition'

export default defineAgentRegions(areaAgent)
