import { defineAgentApplication } from '@/modules/regionAgents/defineAgentApplication'
import { area } from './edition'

export default defineAgentApplication(area)
