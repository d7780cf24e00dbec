import { defineAgencies } from '@/modules/regionAgents/defineAgencies'
import { areaAgent } from './edition'

export default defineAgencies(areaAgent)
