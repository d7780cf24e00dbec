import { defineAgentCentre } from '@/editions/regionAgents/defineAgentCentre'
import { area } from './edition'

export default defineAgentCentre(area)
