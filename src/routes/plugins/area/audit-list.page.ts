import { defineAgentApplications } from '@/modules/regionAgents/defineAgentApplications'
import { area } from './edition'

export default defineAgentApplications(area)
