import { defineAgentCentre } from '@/modules/regionAgents/defineAgentCentre'
import { area } from './edition'

export default defineAgentCentre(area)
