import { defineAgentApplications } from '@/editions/regionAgents/defineAgentApplications'
import { areaAgent } from './edition'

export default defineAgentApplications(areaAgent)
