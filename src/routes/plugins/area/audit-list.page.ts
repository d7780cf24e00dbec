import { defineAgentApplications } from '@/editions/regionAgents/defineAgentApplications'
import { area } from './edition'

export default defineAgentApplications(area)
