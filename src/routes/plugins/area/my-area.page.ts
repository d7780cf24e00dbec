import { defineAgentRegions } from '@/modules/regionAgents/defineAgentRegions'
import { area } from './edition'

export default defineAgentRegions(area)
