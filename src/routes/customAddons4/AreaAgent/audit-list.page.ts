import { defineAgentApplications } from '@/modules/regionAgents/defineAgentApplications'
import { areaAgent } from './edition'

export default defineAgentApplications(areaAgent)
