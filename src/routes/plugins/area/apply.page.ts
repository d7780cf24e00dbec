import { defineAgentApplication } from '@/editions/regionAgents/defineAgentApplication'
import { area } from './edition'

export default defineAgentApplication(area)
