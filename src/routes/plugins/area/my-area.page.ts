import { defineAgentRegions } from '@/editions/regionAgents/defineAgentRegions'
import { area } from './edition'

export default defineAgentRegions(area)
